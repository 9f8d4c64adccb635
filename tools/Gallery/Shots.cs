using System;
using System.Collections.Generic;
using System.IO;
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;

namespace Velk.Gallery;

/// <summary>Takes pictures of specimens without a window.</summary>
static class Shots
{
    public static int Write(IReadOnlyList<Specimen> specimens, Options options, string folder)
    {
        Directory.CreateDirectory(folder);
        var data = Directory.CreateTempSubdirectory("gallery");
        try
        {
            foreach (var specimen in specimens)
            {
                using var picture = Take(specimen, options.Size ?? specimen.Size, options.Scale, data.FullName);
                var path = Path.Combine(folder, specimen.Name + ".png");
                using var file = File.Create(path);
                picture.Encode(file, SKEncodedImageFormat.Png, 100);
                Console.WriteLine(path);
            }
            return 0;
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    static SKBitmap Take(Specimen specimen, Vector2 size, float scale, string data)
    {
        var program = new AppDefinition
        {
            Name = "Gallery",
            Scenes = [new SceneDefinition(specimen.Name, _ => Showroom.Stage(specimen))],
        };
        using var host = new HeadlessHost(program, new AppOptions { DataFolder = data }, (int)(size.X * scale), (int)(size.Y * scale));
        host.Run(specimen.Seconds);
        return host.Picture();
    }
}
