using System;
using System.Collections.Generic;

namespace Velk.Board.Dragging;

/// <summary>The letters that were looked up already, so that a finger at rest costs nothing.</summary>
public sealed class TriedWordsCache
{
    readonly HashSet<string> _tried = new(StringComparer.OrdinalIgnoreCase);

    public void MarkTried(string? word)
    {
        if (!string.IsNullOrEmpty(word))
            _tried.Add(word);
    }

    public bool WasTried(string? word) => !string.IsNullOrEmpty(word) && _tried.Contains(word);

    public void Clear() => _tried.Clear();
}
