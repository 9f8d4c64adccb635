using System;
using System.Collections.Generic;

namespace Velk.Board.Covers;

/// <summary>Which words of the level are covered. A weaker cover never takes the place of a stronger one.</summary>
public sealed class WordCoverRegistry
{
    readonly Dictionary<string, HiddenStyle> _covers = new(StringComparer.Ordinal);

    public bool Set(string word, HiddenStyle style)
    {
        if (_covers.TryGetValue(word, out var current) && current > style)
            return false;
        _covers[word] = style;
        return true;
    }

    public bool TryGet(string word, out HiddenStyle style) => _covers.TryGetValue(word, out style);
}
