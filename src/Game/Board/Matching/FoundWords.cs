using System.Collections.Generic;
using Velk.Board.Levels;

namespace Velk.Board.Matching;

/// <summary>The words of the level that are found, in the order of their finding. Two words of one text are two words.</summary>
public sealed class FoundWords
{
    readonly HashSet<WordPlacement> _found = new(ReferenceEqualityComparer.Instance);
    readonly List<WordPlacement> _all = [];

    public IReadOnlyList<WordPlacement> All => _all;

    public void MarkFound(WordPlacement? placement)
    {
        if (placement != null && _found.Add(placement))
            _all.Add(placement);
    }

    public bool IsFound(WordPlacement? placement) => placement != null && _found.Contains(placement);

    public void Clear()
    {
        _found.Clear();
        _all.Clear();
    }
}
