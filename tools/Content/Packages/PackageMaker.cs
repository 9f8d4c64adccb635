/*
 * Reads each file of a folder into the form the package holds, gathers what is wrong with them,
 * and writes the package and its manifest only when nothing is. The caller gets the faults, or an
 * empty list after success.
 */
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using Tervin.Engine;
using Velk.Content.Pictures;

namespace Velk.Content.Packages;

/// <summary>Makes a package out of a folder of files that people edit, for the game to fetch from a server.</summary>
public static class PackageMaker
{
    /// <summary>Writes the package and its manifest, named like the folder.</summary>
    public static IReadOnlyList<Fault> Make(string from, string to)
    {
        var files = new ContentSource(from).Files("", "*").Where(static file => !Path.GetFileName(file.Path).StartsWith('.'));
        var contents = new List<(string, byte[])>();
        var faults = new List<Fault>();
        foreach (var file in files)
        {
            // One bad file doesn't stop the loop, so a single run reports the faults of all files.
            try
            {
                contents.Add(Read(file));
            }
            catch (ContentException exception)
            {
                faults.AddRange(exception.Faults);
            }
        }
        // Leaving before anything is written keeps an earlier package in the target folder as it
        // was.
        if (faults.Count > 0)
            return faults;

        Directory.CreateDirectory(to);
        // Without the trimming, a folder given as packs/sea/ would have an empty file name; the
        // full path also gives "." a real one.
        var target = Path.Combine(to, Path.GetFileName(Path.TrimEndingDirectorySeparator(Path.GetFullPath(from))));
        var package = PackageWriter.Write(contents);
        File.WriteAllBytes(target, package);
        File.WriteAllText(target + ".manifest", PackageWriter.Manifest(package));
        return [];
    }

    /// <summary>
    /// The case of an extension counts: .PNG falls through to the fault. Only drawings change their
    /// name, from a.svg to a.picture.
    /// </summary>
    static (string Path, byte[] Content) Read(SourceFile file) => Path.GetExtension(file.Path) switch
    {
        ".svg" => (file.Name + ".picture", new SvgReader(file).Read().ToBytes()),
        ".png" or ".jpg" or ".webp" => (file.Path, file.BytesFor(static bytes => Bitmap.Read(bytes), "this picture cannot be shown.")),
        ".ogg" or ".wav" => (file.Path, file.BytesFor(SoundClip.Read, "this sound cannot be played.")),
        ".json" => (file.Path, Texts(file)),
        ".txt" => (file.Path, file.Bytes()),
        _ => throw new ContentException(file.Fault(1, 1, "a package holds pictures (svg, png, jpg, webp), sounds (ogg, wav) and texts (json, txt), nothing else.")),
    };

    static byte[] Texts(SourceFile file)
    {
        // Merging even a single file gives entries that know their place in it, so a value that
        // isn't a text can be reported there.
        var texts = JsonEntries.Merge([file]);
        ContentException.ThrowIfAny([.. texts.Where(static text => !text.IsText).Select(static text => text.Fault($"\"{text.Key}\" must be a text in quotes."))]);
        return JsonSerializer.SerializeToUtf8Bytes(texts.ToDictionary(static text => text.Key, static text => text.Value), JsonText.Compact);
    }
}
