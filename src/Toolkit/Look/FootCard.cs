using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Look;

/// <summary>A card at the foot of the menu: an icon that looks out over its edge, a name, and the time or amount below.</summary>
public sealed class FootCard : Component
{
    const float Width = 108;
    const float WideWidth = 216;

    /// <summary>Where the texts of a wide card begin, and the room they have there.</summary>
    const float TextLeft = 70, TextWidth = WideWidth - TextLeft - 12;

    /// <summary>How far to the side a badge may reach: beyond this, the one of the outermost card would leave the window.</summary>
    const float BadgeReach = 65;
    const float WidestBadge = 54;

    /// <summary>What the icon takes to each side of its middle.</summary>
    const float IconReach = 20;

    static readonly Color ClaimFace = Hue.Fern.Edge;

    bool _isWide;
    Picture _icon = null!;
    Shape _claim = null!;
    Label _note = null!;
    Caption _badge = null!;

    public Button Button { get; private set; } = null!;

    public Label Name { get; private set; } = null!;

    /// <summary>What the card calls itself where it has the room.</summary>
    public Label WideName { get; private set; } = null!;

    /// <summary>The only card at the foot is as wide as the large button above it.</summary>
    public bool IsWide
    {
        get => _isWide;
        set
        {
            _isWide = value;
            Arrange();
        }
    }

    /// <summary>Something that waits to be taken stands out in green.</summary>
    public void ShowNote(string text, bool isClaim = false)
    {
        _note.SetTextRtl(text);
        _note.Color = isClaim ? Color.White : Palette.SoftInk;
        _claim.Object.Active = isClaim;
        _claim.Transform.SizeDelta = new(_note.PreferredSize.X + 16, 15);
        Arrange();
    }

    /// <summary>Something new, at the upper right; nothing without a text.</summary>
    public void ShowBadge(string text)
    {
        _badge.Text = text;
        _badge.Object.Active = text != "";
        Arrange();
    }

    internal static FootCard Add(Ui ui, string icon, string name)
    {
        var tile = ui.Tile(Width, 56);
        tile.Transform.Turns = true;
        var card = tile.Add<FootCard>();
        ui = new Ui(tile.Face.Object);
        card._icon = ui.Icon(icon, 45);
        card.Name = ui.Text(name, Lettering.Label.DownTo(9), Width - 12, 22);
        card.WideName = ui.Text(name, Lettering.Row.DownTo(10), TextWidth, 24);
        card._claim = ui.Form(ClaimFace, 0, 15, 7.5f);
        card._note = ui.Text("", Lettering.Note);
        card._badge = ui.NewsBadge("");
        card._badge.WidestFit = WidestBadge;
        card.Button = tile.Pressable(new PressMotion(tile, Hue.Paper, dim: tile.Fade));
        card.ShowNote("");
        card.ShowBadge("");
        return card;
    }

    void Arrange()
    {
        var hasNote = _note.Text != "";
        Name.Object.Active = !_isWide;
        WideName.Object.Active = _isWide;
        Transform.SizeDelta = Transform.SizeDelta with { X = _isWide ? WideWidth : Width };
        _icon.Transform.SizeDelta = new(_isWide ? 54 : 45);
        if (_isWide)
        {
            var noteMiddle = TextLeft + _note.PreferredSize.X / 2 + (_claim.Object.Active ? 8 : 0);
            _icon.At(Corner.TopLeft, 37, -18);
            WideName.At(Corner.Left, TextLeft + TextWidth / 2, hasNote ? 8 : 0);
            _note.At(Corner.Left, noteMiddle, -11);
            _claim.At(Corner.Left, noteMiddle, -11);
            _badge.At(Corner.TopRight, -16, -1);
            return;
        }
        Name.At(0, hasNote ? -2 : -10);
        _note.At(0, -18);
        _claim.At(0, -18);
        var halfBadge = _badge.Transform.SizeDelta.X / 2;
        var badge = MathF.Min(42.5f, BadgeReach - halfBadge);
        _badge.At(Corner.Top, badge, 1);
        // A long word would cover the icon, which steps aside.
        _icon.At(Corner.Top, _badge.Object.Active ? MathF.Min(0, badge - halfBadge - IconReach) : 0);
    }
}
