using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text.Json;

namespace Velk.Content.Levels;

/// <summary>Makes the catalogue of countries and places: their order and levels, and what a traveller reads of them.</summary>
public sealed class JourneyStep : IContentStep
{
    const int PlaceTexts = 4;

    /// <summary>Parts the name of a place from its title.</summary>
    const string TitleMark = " ● ";

    public IEnumerable<Product> Plan(ContentSource source)
    {
        if (source.Files("journey", "route.txt") is not [var route])
            yield break;
        yield return new("GameData/gameproperties.json", [route], () => Structure(Journey.Read(route)));
        foreach (var texts in source.Files("journey", "*.txt").Where(file => file != route && file.Path != route.Path))
        {
            var language = texts.Name.Split('/')[^1];
            yield return new($"GameData/gamedata{language}.json", [route, texts], () => Texts(Journey.Read(route), texts));
        }
    }

    static byte[] Structure(IReadOnlyList<Country> countries) => Json(new
    {
        Sections = countries.Select(country => new
        {
            SectionID = Text(country.Number),
            Sets = country.Places.Select(place => new
            {
                SetID = Text(place.Number),
                SectionID = Text(country.Number),
                GameCount = Text(place.Levels),
                BackgroundImage = place.Scenery,
            }),
        }),
    });

    static byte[] Texts(IReadOnlyList<Country> countries, SourceFile file)
    {
        var lines = TextLines.Read(file).ToList();
        var texts = lines.ToLookup(line => line.Text.Split('|')[0].Trim());
        var known = countries.SelectMany(country => country.Places.Select(place => place.Key).Append(country.Key)).ToHashSet();
        var faults = lines.Where(line => !known.Contains(line.Text.Split('|')[0].Trim()))
            .Select(line => line.Fault("the route knows no such country or place.")).ToList();
        var sections = countries.Select(country => new
        {
            SectionID = Text(country.Number),
            Title = Read(country.Key, country.Line, 2)[1],
            Sets = country.Places.Select(place => (Place: place, Texts: Read(place.Key, place.Line, PlaceTexts))).Select(set => new
            {
                SetID = Text(set.Place.Number),
                SetName = set.Texts[1],
                SetFullName = $"{set.Texts[1]}, {Read(country.Key, country.Line, 2)[1]}",
                TopText = set.Texts[1] + TitleMark + set.Texts[2],
                BottomText = set.Texts[3],
                TotalLevelCount = Text(set.Place.Levels),
            }).ToList(),
        }).ToList();
        ContentException.ThrowIfAny([.. faults.Distinct()]);
        return Json(new { Sections = sections });

        string[] Read(string key, TextLine route, int count)
        {
            var found = texts[key].ToList();
            if (found is [var line] && line.Text.Split('|', System.StringSplitOptions.TrimEntries) is var parts && parts.Length == count && parts.All(part => part.Length > 0))
                return parts;
            faults.Add(found.Count switch
            {
                0 => route.Fault($"{file.Path} says nothing about {key}."),
                1 => found[0].Fault(count == PlaceTexts ? "a place is written as: key | name | title | one true sentence" : "a country is written as: key | name"),
                _ => found[1].Fault($"{key} has a line already."),
            });
            return new string[count];
        }
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    static byte[] Json(object value) => JsonSerializer.SerializeToUtf8Bytes(value, JsonText.Compact);
}
