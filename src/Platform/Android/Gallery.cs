using System;
using System.IO;
using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>The player's pictures. The program's own lie together, where they can replace none but their like.</summary>
sealed class Gallery
{
    /// <summary>Says where the picture is; nothing when it could not be saved.</summary>
    public static Address? SaveImageToGallery(Activity activity, byte[] image, string name)
    {
        // Only the name counts: a picture never lands outside its folder.
        name = Path.GetFileName(name);
        if (name is "" or "." or "..")
            return null;
        try
        {
            var folder = Directory.CreateDirectory(Path.Combine(Computer.PicturesFolder, App.Name));
            var file = Path.Combine(folder.FullName, name);
            File.WriteAllBytes(file, image);
            return new Address(new Uri(file));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            ConsoleLog.Error($"The picture {name} cannot be saved: {exception.Message}");
            return null;
        }
    }
}
