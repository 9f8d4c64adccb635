using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Velk.Content;

namespace Velk.Tests.Content;

/// <summary>A small content folder for one test.</summary>
public sealed class TemporaryContent : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;

    public ContentSource Source => new(Path.Combine(_folder, "content"));

    public string Built => Path.Combine(_folder, "built");

    public TemporaryContent With(string path, string text)
    {
        var file = Path.Combine(_folder, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return this;
    }

    /// <summary>Everything that a language needs beside its texts, each file empty.</summary>
    public TemporaryContent WithLevels(string language) => With($"words/{language}/alphabet.json", "{}")
        .With($"journey/{language}.txt", "").With($"sayings/{language}/june.txt", "").With($"bonus/{language}.txt", "");

    public void Remove(string path) => File.Delete(Path.Combine(_folder, "content", path));

    /// <summary>Builds and gives the faults as "file(line,column): message", the file told from the content folder.</summary>
    public IReadOnlyList<string> Build(params IContentStep[] steps) =>
        new ContentBuilder(Source, Built).Build(steps)
            .Select(fault => $"{Path.GetRelativePath(Path.Combine(_folder, "content"), fault.File).Replace('\\', '/')}({fault.Line},{fault.Column}): {fault.Message}")
            .ToList();

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
