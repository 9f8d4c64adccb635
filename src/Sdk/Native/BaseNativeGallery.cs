namespace Tervin.Quassel.Native;

abstract class BaseNativeGallery
{
    public abstract string? SaveImageToGallery(byte[] imageBytes, int length, string imageName);

    public abstract void SetScreenResolution(int width, int height);
}
