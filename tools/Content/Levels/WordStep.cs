using System.Collections.Generic;
using System.Linq;

namespace Velk.Content.Levels;

/// <summary>Packs the word lists and alphabets of all languages into the files that the game reads.</summary>
public sealed class WordStep : IContentStep
{
    public IEnumerable<Product> Plan(ContentSource source)
    {
        var languages = Language.All(source);
        if (languages.Count > 0)
        {
            yield return new(
                "LangFiles/alllangs.json", [.. languages.SelectMany(language => language.Files)], () => Language.Catalogue(languages));
        }
        foreach (var language in languages)
        {
            yield return new($"Dictionaries/{language.DictionaryKey}.bytes", language.Files, language.AcceptedWords);
            yield return new($"RestrictedDictionaries/{language.DictionaryKey}.bytes", language.Files, language.RestrictedWords);
            // The lists may only be passed on together with their licence.
            foreach (var licence in source.Files($"words/{language.Key}", "LICENCE.txt"))
                yield return new($"Dictionaries/LICENCE-{language.DictionaryKey}.txt", [licence], licence.Bytes);
        }
    }
}
