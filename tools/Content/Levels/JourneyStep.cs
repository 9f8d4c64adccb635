/*
 * Writes one structure file that holds for all languages, and one text file for each language that
 * has journey texts. Plan needs exactly one route and yields nothing without it. Each product's
 * delegate reads the route afresh, then Structure or Texts shapes it into anonymous objects whose
 * property names become the JSON keys. Both take the numbers of sections and sets from the same
 * route, so the IDs in the two kinds of file agree.
 */
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text.Json;

namespace Velk.Content.Levels;

/// <summary>Makes the catalogue of countries and places: their order and levels, and what a traveller reads of them.</summary>
public sealed class JourneyStep : IContentStep
{
    /// <summary>Parts the name of a place from its title.</summary>
    const string TitleMark = " ● ";

    public IEnumerable<Product> Plan(ContentSource source)
    {
        if (source.Files("journey", "route.txt") is not [var route])
            yield break;
        var sceneries = source.Files("pictures/places", "*.svg");
        yield return new("GameData/gameproperties.json", [route, .. sceneries], () => Structure(Journey.Read(route), sceneries));
        foreach (var language in Language.All(source))
        {
            // A language without its texts gets no product, and that is no fault.
            if (source.Files("journey", language.Key + ".txt") is [var texts])
                yield return new($"GameData/gamedata{language.Key}.json", [route, texts], () => Texts(Journey.Read(route), texts));
        }
    }

    static byte[] Structure(IReadOnlyList<Country> countries, IReadOnlyList<SourceFile> sceneries)
    {
        // The last part of a picture's name must equal the key of its place, case included.
        var drawn = sceneries.Select(file => file.Name.Split('/')[^1]).ToHashSet();
        ContentException.ThrowIfAny([.. countries.SelectMany(country => country.Places).Where(place => !drawn.Contains(place.Key))
            .Select(place => place.Line.Fault($"there is no picture pictures/places/{place.Key}.svg."))]);
        // Numbers go out as strings. SecondLap is the number of the marked country, or 1 when none
        // is marked, which is the first country of the route.
        return Json(new
        {
            SecondLap = Text(countries.FirstOrDefault(static country => country.BeginsSecondLap)?.Number ?? 1),
            Sections = countries.Select(country => new
            {
                SectionID = Text(country.Number),
                Sets = country.Places.Select(place => new
                {
                    SetID = Text(place.Number),
                    SectionID = Text(country.Number),
                    GameCount = Text(place.Levels),
                    BackgroundImage = place.Key,
                }),
            }),
        });
    }

    static byte[] Texts(IReadOnlyList<Country> countries, SourceFile file)
    {
        // Read throws unless each country and place has its complete line, so the lookups below
        // find every key.
        var texts = JourneyTexts.Read(file, countries);
        return Json(new
        {
            Sections = countries.Select(country => new
            {
                SectionID = Text(country.Number),
                Title = texts.Name(country.Key),
                Sets = country.Places.Select(place => new
                {
                    SetID = Text(place.Number),
                    SetName = texts.Name(place.Key),
                    SetFullName = $"{texts.Name(place.Key)}, {texts.Name(country.Key)}",
                    TopText = texts.Name(place.Key) + TitleMark + texts.Title(place),
                    BottomText = texts.Sentence(place),
                    TotalLevelCount = Text(place.Levels),
                }),
            }),
        });
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    static byte[] Json(object value) => JsonSerializer.SerializeToUtf8Bytes(value, JsonText.Compact);
}
