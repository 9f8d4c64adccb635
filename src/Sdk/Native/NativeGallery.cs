using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Native;

/// <summary>Puts pictures among the player's own.</summary>
public static class NativeGallery
{
    static BaseNativeGallery? _instance;

    static NativeGallery() => App.Ended += static () => _instance = null;

    static BaseNativeGallery Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseNativeGallery>();

    /// <summary>Saves a PNG file and says where it can be opened; nothing when it cannot be opened by others.</summary>
    public static string? SaveImageToGallery(byte[] imageBytes, int length, string imageName) =>
        Instance.SaveImageToGallery(imageBytes, length, imageName);

    public static void SetScreenResolution(int width, int height) => Instance.SetScreenResolution(width, height);
}
