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
    /// <summary>The most that a letter takes of its cell, so that a rim of the capsule stays at both sides.</summary>
    const float WidestOnCapsule = 0.56f;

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
    public void SetTextColor(Color color)
    {
        LetterText.Style = color == Color.White ? _covered : _plain with { Color = color };
        // A W is as wide as its capsule.
        var (width, room) = (LetterText.PreferredSize.X, MathF.Min(Transform.SizeDelta.X, Transform.SizeDelta.Y) * WidestOnCapsule);
        if (color == Color.White && width > room)
            LetterText.Style = _covered with { Size = _covered.Size * room / width };
    }

    public sealed class Pool : ObjectPool<LetterView>;
}
