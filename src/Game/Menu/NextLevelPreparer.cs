using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Velk.Board.Words;

namespace Velk.Menu;

/// <summary>Reads beside the menu what the first level after a start would wait for.</summary>
public sealed class NextLevelPreparer : IInitializable
{
    [Resolve] readonly ILanguageService _languages = null!;

    public void Initialize()
    {
        if (_languages.Dictionary() is { } key)
            DictionaryService.Prepare(key);
    }
}
