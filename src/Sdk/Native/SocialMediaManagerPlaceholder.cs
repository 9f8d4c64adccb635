namespace Tervin.Quassel.Native;

/// <summary>Has nobody to hand anything to.</summary>
sealed class SocialMediaManagerPlaceholder : BaseSocialMediaManager
{
    public override void Share(string text)
    {
    }

    public override void Share(byte[] image, string imageName)
    {
    }
}
