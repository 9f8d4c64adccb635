/*
 * Hands word lists and alphabets to the game's services by registering them as resources first,
 * since the services load by key and are given no bytes.
 */
using System.Threading;
using Tervin.Engine;
using Velk.Board.Words;

namespace Velk.Content.Levels;

/// <summary>Opens word lists and alphabets with the game's own services, which look for them among the resources.</summary>
static class GameWords
{
    static readonly Lock Opening = new();

    public static DictionaryService OpenDictionary(string key, byte[] accepted, byte[] restricted)
    {
        lock (Opening)
        {
            Resources.Register("Dictionaries/" + key, accepted);
            Resources.Register("RestrictedDictionaries/" + key, restricted);
            var dictionary = new DictionaryService();
            dictionary.Load(key);
            return dictionary;
        }
    }

    public static AlphabetEntry? OpenAlphabet(string key, string catalogue)
    {
        // The catalogue has the same name for every language, so registering and reading stay
        // under one lock, or another thread could register its own in between.
        lock (Opening)
        {
            Resources.Register("LangFiles/alllangs", catalogue);
            return new AlphabetService().TryGetAlphabetEntry(key, out var entry) ? entry : null;
        }
    }
}
