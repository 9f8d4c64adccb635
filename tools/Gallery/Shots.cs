using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Trellan.Curves;

namespace Velk.Gallery;

/// <summary>Takes pictures of specimens without a window.</summary>
static class Shots
{
    public static int Write(IReadOnlyList<Specimen> specimens, Options options, string folder)
    {
        Directory.CreateDirectory(folder);
        var faults = 0;
        // The engine goes on when a piece fails; a picture of the rest must not pass for the whole.
        ConsoleLog.Written += (kind, _) => faults += kind is LogKind.Error or LogKind.Exception ? 1 : 0;
        var data = Directory.CreateTempSubdirectory("gallery");
        try
        {
            foreach (var specimen in specimens)
            {
                using var picture = Take(specimen, options, data.FullName);
                var path = Path.Combine(folder, specimen.Name + ".png");
                using var file = File.Create(path);
                picture.Encode(file, SKEncodedImageFormat.Png, 100);
                Console.WriteLine(path);
            }
            return faults == 0 ? 0 : 1;
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    /// <summary>Names the texts that need more room than they have, which happens first in other languages. On a curve boxes mean little.</summary>
    static void TellCramped(Specimen specimen)
    {
        foreach (var label in Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<Label>()).Where(static label => label.IsActive && label.Get<CurvedText>() == null))
        {
            var (room, lines) = (label.Transform.Size, label.Layout.Lines);
            var needed = new Vector2(lines.Select(static line => line.Width).DefaultIfEmpty().Max(), lines.Sum(static line => line.Size));
            if (room.X > 0 && needed.X > room.X + 1 || room.Y > 0 && needed.Y > room.Y + 1)
                Console.WriteLine($"{specimen.Name}: \"{label.Text}\" needs {needed.X:0} x {needed.Y:0} and has {room.X:0} x {room.Y:0}.");
        }
    }

    static SKBitmap Take(Specimen specimen, Options options, string data)
    {
        var pixels = (options.Size ?? specimen.Size) * options.Scale;
        var program = new AppDefinition
        {
            Name = "Gallery",
            Scenes = [new SceneDefinition(specimen.Name, _ => Showroom.Stage(specimen))],
        };
        using var host = new HeadlessHost(program, new AppOptions { DataFolder = data }, (int)pixels.X, (int)pixels.Y);
        host.Run(options.After ?? specimen.Seconds);
        TellCramped(specimen);
        return host.Picture();
    }
}
