using System.Collections.Generic;
using System.Linq;
using System.Text.Json;

namespace Velk.Content.Texts;

/// <summary>
/// Puts the texts of all features together, one table a language. English is the source:
/// every language on offer has exactly its texts.
/// </summary>
public sealed class TextStep : IContentStep
{
    const string Source = "english";

    public IEnumerable<Product> Plan(ContentSource source)
    {
        if (Offers(source) is not { } list)
            yield break;
        var english = source.Files($"texts/{Source}", "*.json");
        var offers = JsonEntries.Read(list).Select(offer => offer.Key).ToHashSet();
        var begun = source.Files("texts", "*.json").Select(file => file.Path.Split('/')).Where(path => path.Length > 2).Select(path => path[1]);
        foreach (var language in offers.Union(begun))
        {
            var own = source.Files($"texts/{language}", "*.json");
            // Another language may be half done: the gallery shows it already.
            yield return new Product($"texts/{language}.json", [list, .. english, .. own], () => Table(offers.Contains(language) ? language : Source, english, own));
        }
    }

    /// <summary>The file that names the languages on offer; a feature's texts may be called the same.</summary>
    public static SourceFile? Offers(ContentSource source) =>
        source.Files("texts", "languages.json").FirstOrDefault(file => file.Path == "texts/languages.json");

    static byte[] Table(string language, IReadOnlyList<SourceFile> english, IReadOnlyList<SourceFile> own)
    {
        var texts = JsonEntries.Merge(own).ToDictionary(entry => entry.Key);
        var faults = texts.Values.Where(entry => !entry.IsText).Select(entry => entry.Fault($"\"{entry.Key}\" must be a text in quotes.")).ToList();
        if (language != Source)
        {
            var source = JsonEntries.Merge(english).ToDictionary(entry => entry.Key);
            foreach (var entry in source.Values.Where(entry => !texts.ContainsKey(entry.Key)))
                faults.Add(entry.Fault($"\"{entry.Key}\" is missing in {entry.File.Path.Replace($"/{Source}/", $"/{language}/")}."));
            foreach (var entry in texts.Values.Where(entry => !source.ContainsKey(entry.Key)))
                faults.Add(entry.Fault($"\"{entry.Key}\" has no {Source} text; is the key misspelt?"));
        }
        ContentException.ThrowIfAny(faults);
        return JsonSerializer.SerializeToUtf8Bytes(texts.ToDictionary(text => text.Key, text => text.Value.Value), JsonText.Compact);
    }
}
