/*
 * Reads the journey texts of a language and checks them against the route. Read is the only way to
 * an instance: it collects the faults of the whole file and throws them together, so Name, Title
 * and Sentence can index the stored fields without checks of their own.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Velk.Content.Levels;

/// <summary>What a traveller reads of the countries and places, in one language. Every stop of the route has exactly one line.</summary>
sealed class JourneyTexts
{
    const int CountryFields = 2;
    const int PlaceFields = 4;

    readonly Dictionary<string, string[]> _lines = [];

    JourneyTexts()
    {
    }

    public static JourneyTexts Read(SourceFile file, IReadOnlyList<Country> countries)
    {
        var texts = new JourneyTexts();
        var faults = new List<Fault>();
        // Countries and places share one set of keys; a key that stands twice in the route makes
        // ToDictionary or Add throw.
        var stops = countries.ToDictionary(country => country.Key, country => (country.Line, Fields: CountryFields));
        foreach (var place in countries.SelectMany(country => country.Places))
            stops.Add(place.Key, (place.Line, PlaceFields));

        foreach (var line in TextLines.Read(file))
        {
            var fields = line.Text.Split('|', StringSplitOptions.TrimEntries);
            // A line is stored before its fields are counted, so a malformed one is reported once
            // and not again as missing below.
            if (!stops.TryGetValue(fields[0], out var stop))
                faults.Add(line.Fault($"the route knows no \"{fields[0]}\"."));
            else if (!texts._lines.TryAdd(fields[0], fields))
                faults.Add(line.Fault($"\"{fields[0]}\" has a line already."));
            else if (fields.Length != stop.Fields || fields.Contains(""))
                faults.Add(line.Fault("a country is written as: key | name, and a place as: key | name | title | one true sentence"));
        }
        faults.AddRange(stops.Where(stop => !texts._lines.ContainsKey(stop.Key))
            .Select(stop => stop.Value.Line.Fault($"{file.Path} says nothing about \"{stop.Key}\".")));
        ContentException.ThrowIfAny(faults);
        return texts;
    }

    public string Name(string key) => _lines[key][1];

    /// <summary>
    /// For places only: the fields of a country end at index 1.
    /// </summary>
    public string Title(Place place) => _lines[place.Key][2];

    public string Sentence(Place place) => _lines[place.Key][3];
}
