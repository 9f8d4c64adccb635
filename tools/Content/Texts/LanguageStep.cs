/*
 * Plans up to two products, one from texts/languages.json and one from texts/countries.json; a
 * list that is absent is left out. Plan reads the languages on offer at once and gathers their
 * faults without throwing. Catalogue throws them together when its product is made, while Spoken
 * reads and checks the countries only then.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General.LanguageSelection;

namespace Velk.Content.Texts;

/// <summary>
/// Makes the list of languages on offer, each of them complete, and the table of those that are spoken in each country.
/// </summary>
public sealed class LanguageStep : IContentStep
{
    const string List = "texts/languages.json";
    const string Countries = "texts/countries.json";

    /// <summary>The folders in which a language has a file or folder of its own name, beside its texts.</summary>
    static readonly string[] Parts = ["words", "journey", "sayings", "bonus"];

    public IEnumerable<Product> Plan(ContentSource source)
    {
        if (TextStep.Offers(source) is { } list)
        {
            var offers = JsonEntries.Read(list);
            var found = new List<SourceFile>();
            var faults = offers.Where(offer => !Enum.TryParse<Language>(offer.Key, ignoreCase: true, out _))
                .Select(offer => offer.Fault($"\"{offer.Key}\" is none of the languages that the game knows.")).ToList();
            // Each language is looked up in each of the four folders, so two languages mean eight
            // lookups, and each gap becomes a fault of its own.
            foreach (var (part, offer) in Parts.SelectMany(part => offers.Select(offer => (part, offer))))
            {
                var own = $"{part}/{offer.Key}";
                // The slash keeps "words/german" from being satisfied by a folder
                // "words/germanic". One match proves that the part exists, so the first is enough.
                if (source.Files(part, "*").FirstOrDefault(file => file.Path.StartsWith(own + '/', StringComparison.Ordinal) || file.Name == own) is { } file)
                    found.Add(file);
                else
                    faults.Add(offer.Fault($"\"{offer.Key}\" cannot be offered yet: there is no {own}."));
            }
            yield return new Product(List, [list, .. found], () => Catalogue(offers, faults));
        }
        // The whole path is compared, so that a countries.json in a folder below is not taken for
        // this one.
        if (source.Files("texts", "countries.json").FirstOrDefault(file => file.Path == Countries) is { } countries)
            yield return new Product("LangFiles/countries.json", [countries], () => Spoken(countries));
    }

    static byte[] Catalogue(IReadOnlyList<JsonEntry> offers, List<Fault> faults)
    {
        // Comes before the writing, so that a list with an unknown or incomplete language gives no
        // output at all.
        ContentException.ThrowIfAny(faults);
        return JsonSerializer.SerializeToUtf8Bytes(offers.ToDictionary(offer => offer.Key, offer => offer.Value), JsonText.Compact);
    }

    static byte[] Spoken(SourceFile file)
    {
        var countries = JsonEntries.Merge([file]);
        // A country may have several codes with commas between them: "de,fr" is checked as "de"
        // and "fr". Nothing is trimmed, so a space would count as part of the code.
        ContentException.ThrowIfAny([.. countries.SelectMany(country => country.Value.Split(',')
            .Where(code => !CountryLanguageMap.ShortCodeToLanguage.ContainsKey(code))
            .Select(code => country.Fault($"\"{code}\" is none of the languages that the game knows.")))]);
        // The codes go out as the one string they came in, commas included; the split above serves
        // the check only.
        return JsonSerializer.SerializeToUtf8Bytes(countries.Select(country => new { C = country.Key, L = country.Value }), JsonText.Compact);
    }
}
