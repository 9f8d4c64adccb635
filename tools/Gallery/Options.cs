/*
 * Turns the command line into an immutable record. Read starts from the defaults and takes the
 * arguments in pairs of name and value, each understood pair giving a changed copy. The first pair
 * that is not understood makes the whole result null, upon which Program prints Help and stops.
 */
using System.Globalization;
using System.Numerics;
using Tervin.Quassel.GameData;

namespace Velk.Gallery;

/// <summary>What may be said on the command line.</summary>
sealed record Options
{
    public const string Help = """
        Shows the pieces of the game's look.
          --shots FOLDER   write pictures there instead of opening a window
          --scale NUMBER   pixels per unit in the pictures
          --size 375x667   the room each specimen gets, instead of its own
          --after NUMBER   seconds that each plays before its picture is taken
          --language CODE  such as ar or de; what a language lacks is made up, and "long" is made up whole, a third longer than English
          --place NAME     the place behind menus and boards, by its name in content/journey/route.txt
          --only NAME      show or write only the specimens whose name contains this
        """;

    public string? Shots { get; init; }

    /// <summary>
    /// Multiplies the room of a specimen: 375 x 667 at a scale of 2 gives a picture of 750 x 1334
    /// pixels.
    /// </summary>
    public float Scale { get; init; } = 1;

    /// <summary>
    /// Null leaves each specimen the Size that it declares.
    /// </summary>
    public Vector2? Size { get; init; }

    /// <summary>
    /// Null leaves each specimen its own Seconds; zero is a valid answer and differs from null.
    /// </summary>
    public double? After { get; init; }

    public Language Language { get; init; } = Language.English;

    public string? Place { get; init; }

    /// <summary>
    /// Every name contains the empty string, so the default selects all specimens.
    /// </summary>
    public string Only { get; init; } = "";

    /// <summary>The options; none when one of them is not understood.</summary>
    public static Options? Read(string[] arguments)
    {
        var options = new Options();
        // A name at the very end has no value and gets an empty one, which is no number and no
        // size, and which the cases for plain text refuse.
        for (var i = 0; i < arguments.Length; i += 2)
        {
            var value = i + 1 < arguments.Length ? arguments[i + 1] : "";
            // Numbers are read with a point whatever the system's culture, so "1.5" means the same
            // everywhere. A value out of range, such as a scale of 0 or 9, falls through to null
            // like an unknown name. If an option is repeated, the last one counts.
            var known = (arguments[i], value) switch
            {
                ("--shots", not "") => options with { Shots = value },
                ("--scale", _) when float.TryParse(value, CultureInfo.InvariantCulture, out var scale) && scale is > 0 and <= 8 => options with { Scale = scale },
                ("--size", _) when ReadSize(value) is { } size => options with { Size = size },
                ("--after", _) when double.TryParse(value, CultureInfo.InvariantCulture, out var seconds) && seconds is >= 0 and <= 600 => options with { After = seconds },
                ("--language", _) when Speech.Find(value) is { } language => options with { Language = language },
                ("--place", not "") => options with { Place = value },
                ("--only", not "") => options with { Only = value },
                _ => null,
            };
            if (known == null)
                return null;
            options = known;
        }
        return options;
    }

    /// <summary>
    /// Wants exactly two positive whole numbers with a small x between them: "375x667" gives (375,
    /// 667), while "375", "0x667" and "1x2x3" give null.
    /// </summary>
    static Vector2? ReadSize(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out var x) && int.TryParse(height, out var y) && x > 0 && y > 0
            ? new Vector2(x, y)
            : null;
}
