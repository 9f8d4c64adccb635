using System.Collections.Generic;
using System.IO;
using System.Linq;
using SkiaSharp;
using Tervin.Engine;
using Velk.Content.Pictures;

namespace Velk.Content.Icons;

/// <summary>Draws the program's icon in all sizes that desktops ask for, and once more as the one file with all of them that a Windows program carries.</summary>
public sealed class IconStep : IContentStep
{
    /// <summary>The largest size that the simpler drawing serves.</summary>
    const int Small = 24;

    public IEnumerable<Product> Plan(ContentSource source)
    {
        if (source.Files("icon", "*.svg") is not [{ Name: "icon/large" } large, { Name: "icon/small" } small])
            return [];
        return ProgramIcon.Sizes.Select(size => new Product(ProgramIcon.PathOf(size), [large, small], () => Draw(size)))
            .Append(new Product("icon/program.ico", [large, small], () => Join([.. ProgramIcon.Sizes.Select(Draw)])));

        byte[] Draw(int size)
        {
            using var bitmap = new SKBitmap(size, size);
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear();
            VectorPicture.Read(new SvgReader(size <= Small ? small : large).Read().ToBytes()).Draw(canvas, SKRect.Create(size, size), Color.White);
            return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        }
    }

    static byte[] Join(byte[][] pictures)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0, (byte)pictures.Length, 0]);
        var place = 6 + 16 * pictures.Length;
        foreach (var (size, picture) in ProgramIcon.Sizes.Zip(pictures))
        {
            // 256 stands there as 0. One layer of 32 bits a pixel.
            writer.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            writer.Write(picture.Length);
            writer.Write(place);
            place += picture.Length;
        }
        foreach (var picture in pictures)
            writer.Write(picture);
        return file.ToArray();
    }
}
