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

    public IEnumerable<Product> Plan(ContentSource source)
    {
        if (TextStep.Offers(source) is { } list)
        {
            // A language without words or a journey would have nothing to play.
            var playable = source.Files("words", "alphabet.json").Select(file => file.Path.Split('/')[1])
                .Intersect(source.Files("journey", "*.txt").Select(file => file.Name.Split('/')[^1])).ToHashSet();
            yield return new Product(List, [list, .. source.Files("words", "alphabet.json"), .. source.Files("journey", "*.txt")], () => Catalogue(list, playable));
        }
        if (source.Files("texts", "countries.json").FirstOrDefault(file => file.Path == Countries) is { } countries)
            yield return new Product("LangFiles/countries.json", [countries], () => Spoken(countries));
    }

    static byte[] Catalogue(SourceFile list, HashSet<string> playable)
    {
        var offers = JsonEntries.Read(list);
        ContentException.ThrowIfAny([.. offers.Where(offer => !Enum.TryParse<Language>(offer.Key, ignoreCase: true, out _))
            .Select(offer => offer.Fault($"\"{offer.Key}\" is none of the languages that the game knows."))
            .Concat(offers.Where(offer => !playable.Contains(offer.Key))
                .Select(offer => offer.Fault($"\"{offer.Key}\" needs words/{offer.Key}/ and journey/{offer.Key}.txt before it can be offered.")))]);
        return JsonSerializer.SerializeToUtf8Bytes(offers.ToDictionary(offer => offer.Key, offer => offer.Value), JsonText.Compact);
    }

    static byte[] Spoken(SourceFile file)
    {
        var countries = JsonEntries.Merge([file]);
        ContentException.ThrowIfAny([.. countries.SelectMany(country => country.Value.Split(',')
            .Where(code => !CountryLanguageMap.ShortCodeToLanguage.ContainsKey(code))
            .Select(code => country.Fault($"\"{code}\" is none of the languages that the game knows.")))]);
        return JsonSerializer.SerializeToUtf8Bytes(countries.Select(country => new { C = country.Key, L = country.Value }), JsonText.Compact);
    }
}
