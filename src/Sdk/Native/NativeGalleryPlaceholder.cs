using System.IO;
using Tervin.Engine;

namespace Tervin.Quassel.Native;

/// <summary>Keeps pictures in the program's own data folder.</summary>
sealed class NativeGalleryPlaceholder : BaseNativeGallery
{
    public override string? SaveImageToGallery(byte[] imageBytes, int length, string imageName)
    {
        var folder = Path.Combine(DataFolder.Path, "QuasselImages");
        Directory.CreateDirectory(folder);
        // Only the name counts: a picture never lands outside its folder.
        File.WriteAllBytes(Path.Combine(folder, Path.GetFileName(imageName)), imageBytes);
        return null;
    }

    public override void SetScreenResolution(int width, int height)
    {
    }
}
