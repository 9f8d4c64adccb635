using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;

namespace Velk.Board.Highlights;

/// <summary>Hands out the colours of capsules, so that no two on a board are alike while there are others left.</summary>
public sealed class HighlightColorRotator
{
    static readonly int[] FireworkSlotPaletteIndex = [10, 2, 8];

    readonly Color[] _palette =
    [
        .. new[] { "ff5ca8", "02e480", "1583ff", "ff7ba2", "ff9919", "19c033", "00bfc6", "ef58e8", "ff5044", "11abfe", "be7bff" }.Select(Color.Hex),
    ];

    readonly HashSet<int> _used = [];
    int _index = -1;

    public int PaletteCount => _palette.Length;

    /// <summary>The next free colour, which counts as used from now on.</summary>
    public (int Index, Color Color) GetNext()
    {
        if (_used.Count == _palette.Length)
            _used.Clear();
        do
            _index = (_index + 1) % _palette.Length;
        while (!_used.Add(_index));
        return (_index, _palette[_index]);
    }

    /// <summary>The colour is free again.</summary>
    public void Release(int index) => _used.Remove(index);

    /// <summary>A colour that came from elsewhere, such as a saved hint, is in use.</summary>
    public void MarkUsed(int index)
    {
        if (index >= 0 && index < _palette.Length)
            _used.Add(index);
    }

    /// <summary>A capsule keeps its colour. It is marked already.</summary>
    public void Confirm(int index)
    {
    }

    public Color PeekAt(int index)
    {
        if (index < 0 || index >= _palette.Length)
            throw new ArgumentOutOfRangeException(nameof(index), $"Index {index} is out of palette range [0, {_palette.Length - 1}].");
        return _palette[index];
    }

    public Color FireworkSlotColor(int slot) =>
        _palette[slot >= 0 && slot < FireworkSlotPaletteIndex.Length ? FireworkSlotPaletteIndex[slot] : 0];

    public Color GetRandomIndependent() => _palette[Random.Shared.Next(_palette.Length)];

    public void Reset()
    {
        _used.Clear();
        _index = -1;
    }
}
