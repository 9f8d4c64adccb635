using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;

namespace Velk.Content.Levels;

/// <summary>A stop of the journey: a set of levels, and a picture of the same name.</summary>
/// <param name="Number">Its place in the journey, from 1.</param>
/// <param name="FirstLevel">The number of its first level in the whole game.</param>
/// <param name="Size">How much its boards ask, from 1 to 14.</param>
/// <param name="Themes">What the place is about.</param>
sealed record Place(
    string Key, int Number, int FirstLevel, int Levels, int Size, IReadOnlyList<string> Themes, TextLine Line)
{
    /// <summary>The theme of each of its levels.</summary>
    public IReadOnlyList<ThemeTurn> Turns { get; init; } = [];
}

/// <summary>A section of the game: a country with the places to visit in it.</summary>
/// <param name="BeginsSecondLap">Whether those who have seen everything travel on from here.</param>
sealed record Country(string Key, int Number, IReadOnlyList<Place> Places, TextLine Line, bool BeginsSecondLap);

/// <summary>Reads the route of the journey, which is the same in every language.</summary>
static class Journey
{
    const int FixedFields = 3;
    const string SecondLapMark = " again";

    public static IReadOnlyList<Country> Read(SourceFile file)
    {
        var countries = new List<Country>();
        var faults = new List<Fault>();
        var places = new List<Place>();
        var count = 0;
        var nextLevel = 1;
        foreach (var line in TextLines.Read(file))
        {
            if (line.Text[0] != ' ')
            {
                places = [];
                var again = line.Text.EndsWith(SecondLapMark, StringComparison.Ordinal);
                if (again && countries.Exists(static country => country.BeginsSecondLap))
                    faults.Add(line.Fault("the journey begins again with one country only."));
                countries.Add(new(again ? line.Text[..^SecondLapMark.Length] : line.Text, countries.Count + 1, places, line, again));
                continue;
            }
            var fields = line.Words().Select(field => field.Word).ToList();
            if (countries.Count == 0 || fields.Count <= FixedFields
                || !IsNumber(fields[1], out var levels) || !IsNumber(fields[2], out var size))
            {
                faults.Add(line.Fault("a place is written below its country as: name, number of levels, board size, themes."));
                continue;
            }
            places.Add(new(fields[0], ++count, nextLevel, levels, size, fields[FixedFields..], line));
            nextLevel += levels;
        }
        if (faults.Count == 0 && countries.Find(country => country.Places.Count == 0) is { } empty)
            faults.Add(empty.Line.Fault($"{empty.Key} has no places."));
        ContentException.ThrowIfAny(faults);
        var turns = new Dictionary<string, int>();
        return [.. countries.Select(country => country with { Places = ThemeTurns.Share(country.Number, country.Places, turns) })];
    }

    static bool IsNumber(string text, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number) && number > 0;
}
