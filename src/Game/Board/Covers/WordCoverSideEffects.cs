using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Session;

namespace Velk.Board.Covers;

/// <summary>Covers words and tells the list. A found word stays as it is.</summary>
public sealed class WordCoverSideEffects : IWordCoverSideEffects
{
    [Resolve] readonly WordCoverRegistry _registry = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;

    public void CoverWord(string word, HiddenStyle style)
    {
        if (_session.FoundWords.Contains(word))
            return;
        _registry.Set(word, style);
        this.SendEvent(new WordCoverChangedEvent(word));
    }
}
