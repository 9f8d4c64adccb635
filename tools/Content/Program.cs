using System;
using System.IO;

namespace Velk.Content;

/// <summary>Makes the files the game reads out of those that people edit.</summary>
static class Program
{
    const string Usage = "Usage: build [--from content] [--out artifacts/content]";

    static readonly IContentStep[] Steps =
    [
        new Pictures.PictureStep(),
        new Fonts.FontStep(),
        new Texts.TextStep(),
        new Defaults.DefaultsStep(),
        new Sounds.SoundStep(),
        new Levels.WordStep(),
        new Levels.JourneyStep(),
        new Levels.LevelStep(),
        new Levels.SayingStep(),
        new Levels.BonusStep(),
    ];

    static int Main(string[] arguments)
    {
        var (from, to) = ("content", Path.Combine("artifacts", "content"));
        if (arguments is not ["build", .. var options] || options.Length % 2 != 0)
            return Explain();
        for (var i = 0; i < options.Length; i += 2)
        {
            if (options[i] == "--from")
                from = options[i + 1];
            else if (options[i] == "--out")
                to = options[i + 1];
            else
                return Explain();
        }
        if (!Directory.Exists(from))
        {
            Console.Error.WriteLine($"There is no folder {Path.GetFullPath(from)}. Name the one with the content by --from.");
            return 2;
        }

        var faults = new ContentBuilder(new ContentSource(from), to).Build(Steps);
        foreach (var fault in faults)
            Console.WriteLine(fault);
        return faults.Count == 0 ? 0 : 1;
    }

    static int Explain()
    {
        Console.Error.WriteLine(Usage);
        return 2;
    }
}
