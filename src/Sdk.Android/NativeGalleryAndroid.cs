using Tervin.Engine;
using Tervin.Platform.Android;

namespace Tervin.Quassel.Native;

/// <summary>Puts pictures into a phone's gallery.</summary>
sealed class NativeGalleryAndroid : BaseNativeGallery
{
    const string JavaClassName = "com.quassel.nativegallery.NativeGallery";

    public override string? SaveImageToGallery(byte[] imageBytes, int length, string imageName)
    {
        using var saved = NativeBridgeAndroid.CallStaticMethod<JavaObject?>(
            JavaClassName, "saveImageToGallery", NativeBridgeAndroid.CurrentActivity, imageBytes, imageName);
        return saved?.ToString();
    }

    // The picture gets the size and not the window, which might not fit on the screen.
    public override void SetScreenResolution(int width, int height) => Studio.Resize(width, height);
}
