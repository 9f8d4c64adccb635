using Tervin.Trellan.Envelope;

namespace Velk.Board.Showcase;

/// <summary>The pictures that a store shows of the game.</summary>
public static class StorePicturesFeature
{
    public static readonly Feature Record = new("StorePictures") { Project = [typeof(StorePicturesInstaller)] };
}
