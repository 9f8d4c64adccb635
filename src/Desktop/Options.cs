using System;
using Tervin.Engine;

namespace Velk.Desktop;

/// <summary>What may be said on the command line.</summary>
static class Options
{
    public const string Help = """
        Velk, a word puzzle game.
          --data FOLDER    keep progress there instead of in your own data folder
          --content FOLDER take levels, pictures and texts from there
          --offline        play as if there were no internet
          --development    show what helps developers
        """;

    /// <summary>The chosen options; none, with a word of help, when one is not understood.</summary>
    public static AppOptions? Read(string[] arguments)
    {
        var options = new AppOptions();
        for (var i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                case "--data" when i + 1 < arguments.Length:
                    options = options with { DataFolder = arguments[++i] };
                    break;
                case "--content" when i + 1 < arguments.Length:
                    options = options with { ContentFolder = arguments[++i] };
                    break;
                case "--offline":
                    options = options with { IsOnline = false };
                    break;
                case "--development":
                    options = options with { IsDevelopment = true };
                    break;
                default:
                    Console.Error.WriteLine($"\"{arguments[i]}\" is not understood.\n{Help}");
                    return null;
            }
        }
        return options;
    }
}
