using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Board.Views;

/// <summary>A letter of the board.</summary>
public sealed class LetterView : Component
{
    TextStyle _plain = null!;
    TextStyle _covered = null!;

    public Label LetterText { get; internal set; } = null!;

    /// <summary>Sets the size of the cell, from which all else follows.</summary>
    public void SetCell(Vector2 size)
    {
        Transform.SizeDelta = size;
        _plain = Lettering.BoardLetter(MathF.Min(size.X, size.Y));
        _covered = Lettering.OnCapsule(_plain.Size) with { StandsAlone = true };
    }

    public void SetLetter(char letter) => LetterText.SetTextRtl(char.ToUpperInvariant(letter).ToString());

    /// <summary>White is for letters on a capsule, which need a rim to be read on every colour.</summary>
    public void SetTextColor(Color color) => LetterText.Style = color == Color.White ? _covered : _plain with { Color = color };

    public sealed class Pool : ObjectPool<LetterView>;
}
