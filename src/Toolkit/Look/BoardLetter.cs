/*
 * Switches a board label between two text styles that Add prepares once, so covering or uncovering
 * a letter only swaps the style.
 */
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>A letter of the board.</summary>
public sealed class BoardLetter : Component
{
    TextStyle _plain = null!;
    TextStyle _covered = null!;
    bool _isCovered;

    public Label Label { get; private set; } = null!;

    /// <summary>Whether a capsule lies beneath; the letter is white then.</summary>
    public bool IsCovered
    {
        get => _isCovered;
        set
        {
            // Setting the same value again leaves the label's style alone.
            if (_isCovered == value)
                return;
            _isCovered = value;
            Label.Style = value ? _covered : _plain;
        }
    }

    internal static BoardLetter Add(Ui ui, string text, float cell)
    {
        var label = ui.Text(text, Lettering.BoardLetter(cell));
        label.Transform.SizeDelta = new Vector2(cell);
        label.IsHittable = false;
        var letter = label.Add<BoardLetter>();
        letter.Label = label;
        letter._plain = label.Style;
        // Takes its size from the finished label, so the label must already have its board style
        // here.
        letter._covered = Lettering.OnCapsule(label.Size);
        return letter;
    }
}
