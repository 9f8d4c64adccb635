using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Look;

/// <summary>A card at the foot of the menu: an icon that looks out over its edge, a name, and the time or amount below.</summary>
public sealed class FootCard : Component
{
    static readonly Color ClaimFace = Hue.Fern.Edge;

    Shape _claim = null!;
    Label _note = null!;
    Caption _badge = null!;

    public Button Button { get; private set; } = null!;

    public Label Name { get; private set; } = null!;

    /// <summary>Something that waits to be taken stands out in green.</summary>
    public void ShowNote(string text, bool isClaim = false)
    {
        _note.Text = text;
        _note.Color = isClaim ? Color.White : Palette.SoftInk;
        _claim.Object.Active = isClaim;
        _claim.Transform.SizeDelta = new(_note.PreferredSize.X + 16, 15);
        Name.At(0, text == "" ? -10 : -2);
    }

    /// <summary>Something new, at the upper right; nothing without a text.</summary>
    public void ShowBadge(string text)
    {
        _badge.Text = text;
        _badge.Object.Active = text != "";
    }

    internal static FootCard Add(Ui ui, string icon, string name, float width)
    {
        var tile = ui.Tile(width, 56);
        var card = tile.Add<FootCard>();
        ui = new Ui(tile.Face.Object);
        ui.Icon(icon, 45).At(Corner.Top);
        card.Name = ui.Text(name, Lettering.Label);
        card._claim = ui.Form(ClaimFace, 0, 15, 7.5f).At(0, -18);
        card._note = ui.Text("", Lettering.Note).At(0, -18);
        card._badge = ui.NewsBadge("").At(Corner.Top, 42.5f, 1);
        card.Button = tile.Pressable(new PressMotion(tile, Hue.Paper, dim: tile.Fade));
        card.ShowNote("");
        card.ShowBadge("");
        return card;
    }
}
