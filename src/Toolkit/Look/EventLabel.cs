using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Look;

/// <summary>An event's button: a round luggage label, 65 high with its edge and the note at its foot.</summary>
public sealed class EventLabel : Component
{
    const float Size = 58;

    static readonly Hue Paper = Hue.Paper with { DisabledFace = Palette.Paper, DisabledEdge = Palette.PaperEdge };
    static readonly Outline Hill = new("M.6 30.5Q17 24 29 31T49.3 31A25 25 0 0 1 .6 30.5Z", 50, 50);

    Block _block = null!;
    Shape _sky = null!;
    Shape _land = null!;
    Picture _icon = null!;
    Picture _lock = null!;
    Ring _rim = null!;
    Caption _badge = null!;
    Vista _vista = null!;

    public Button Button { get; private set; } = null!;

    /// <summary>The time that is left, or how far the player is; hidden while it is empty.</summary>
    public Caption Note { get; private set; } = null!;

    /// <summary>Makes it the label of another event.</summary>
    public void Show(string icon, Vista vista)
    {
        _vista = vista;
        _icon.Source = Icons.Load(icon);
        (_sky.Color, _land.Color) = (vista.Sky, vista.Land);
    }

    /// <summary>Something that waits to be taken stands out in green.</summary>
    public void ShowNote(string text, bool isClaim = false)
    {
        Note.Get<Shape>()!.Color = isClaim ? Hue.Fern.Edge : Palette.Paper;
        Note.SetInk(isClaim ? Color.White : Palette.Ink, Palette.InkEdge);
        Note.Text = text;
    }

    /// <summary>Fills the rim, from 0 to 1; without a share it is plain paper.</summary>
    public void ShowProgress(float? share)
    {
        _rim.Object.Active = share != null;
        _rim.Value = share ?? 0;
    }

    /// <summary>Something new, at the upper right; nothing without a text.</summary>
    public void ShowBadge(string text)
    {
        _badge.Text = text;
        _badge.Object.Active = text != "";
    }

    internal static EventLabel Add(Ui ui, string icon, Vista vista, string note)
    {
        var label = ui.Add<EventLabel>();
        label.Transform.SizeDelta = new Vector2(Size);
        label._vista = vista;
        ui = new Ui(label.Object);
        label._block = Block.Add(ui, "Label", new Vector2(Size), Size / 2, Palette.Paper, Palette.PaperEdge, 4);
        label._lock = ui.Icon(Icons.Lock, 26).At(20, -19);

        var face = new Ui(label._block.Face.Object);
        label._sky = face.Form(vista.Sky, 50, 50, 25);
        label._land = face.Form(vista.Land, Hill);
        label._icon = face.Icon(icon, 37).At(0, 1);
        label._rim = face.Ring(53.2f, Hue.Saffron);
        label.ShowProgress(null);
        label.Note = face.Note(note).At(0, -27.5f);
        label.Note.Label.Changed += label.HideEmptyNote;
        label.HideEmptyNote();
        label._badge = ui.NewsBadge("").At(22, 24);
        label.ShowBadge("");
        label.Button = label._block.Pressable(new PressMotion(label._block, Paper, dim: label.ShowLock), label.Object);
        return label;
    }

    void HideEmptyNote() => Note.Object.Active = Note.Text != "";

    void ShowLock(bool isLocked)
    {
        var vista = isLocked ? Vista.Fog : _vista;
        _sky.Color = vista.Sky;
        _land.Color = vista.Land;
        _lock.Object.Active = isLocked;
        _block.Fade(isLocked);
    }
}
