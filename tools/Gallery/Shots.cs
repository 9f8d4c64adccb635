/*
 * Renders each specimen in a headless host of its own and saves it as a PNG named after its type.
 * Write runs through the specimens and counts the errors that the engine logs meanwhile; Take
 * builds one, lets it play and returns its picture.
 */
using System;
using System.Collections.Generic;
using System.IO;
using SkiaSharp;
using Tervin.Engine;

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
        // All specimens of a run share this data folder, and it is deleted even when one of them
        // throws.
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
            // An error does not stop the run: the other pictures are still written, and only the
            // exit code turns to 1.
            return faults == 0 ? 0 : 1;
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    static SKBitmap Take(Specimen specimen, Options options, string data)
    {
        // A specimen of 375 x 200 at a scale of 1.5 comes to 562.5 x 300, and the cast below cuts
        // that to 562 x 300.
        var pixels = (options.Size ?? specimen.Size) * options.Scale;
        var program = new AppDefinition
        {
            Name = "Gallery",
            Scenes = [new SceneDefinition(specimen.Name, _ => Showroom.Stage(specimen))],
        };
        using var host = new HeadlessHost(program, new AppOptions { DataFolder = data }, (int)pixels.X, (int)pixels.Y);
        host.Run(options.After ?? specimen.Seconds);
        // Looks at the active scene, so it must come after the playing and before the host is
        // disposed. What it finds is printed but not added to the faults that decide the exit
        // code.
        foreach (var fault in CrampedTexts.Find())
            Console.WriteLine($"{specimen.Name}: {fault}");
        return host.Picture();
    }
}
