namespace Tervin.Quassel.Native;

abstract class BaseSocialMediaManager
{
    public abstract void Share(string text);

    public abstract void Share(byte[] image, string imageName);
}
