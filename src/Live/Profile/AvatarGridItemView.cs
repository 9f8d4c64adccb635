/*
 * Draws one round portrait cell and shows whether it is the chosen one. Add builds the layers from
 * back to front and leaves the cell unselected; the owner then sets the picture, binds Button and
 * calls SetSelected whenever the choice changes. The ring switches at once, while the check can
 * grow or shrink.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Profile;

/// <summary>A portrait to choose; the chosen one has a ring and a check.</summary>
public sealed class AvatarGridItemView : Component
{
    const float CHECK_SHOW_DURATION = 0.2f;
    const float CHECK_HIDE_DURATION = 0.12f;

    Picture _portrait = null!;
    SceneObject _fill = null!;
    Transform _checkmark = null!;
    Tween? _check;

    public Button Button { get; private set; } = null!;

    public void SetSprite(VectorPicture? sprite) => _portrait.Source = sprite;

    public void SetSelected(bool selected, bool animated)
    {
        _fill.Active = selected;
        // A shrinking check switches itself off at its end, which would hide one that has just
        // been chosen again.
        _check?.Kill();
        if (!animated)
        {
            _checkmark.Scale = Vector3.One;
            _checkmark.Object.Active = selected;
        }
        else if (selected)
        {
            // Only a hidden check starts from nothing; one caught while shrinking grows on from
            // its present size.
            if (!_checkmark.Object.Active)
                _checkmark.Scale = Vector3.Zero;
            _checkmark.Object.Active = true;
            _check = _checkmark.ScaleTo(1, CHECK_SHOW_DURATION).With(Eases.OutBack).TiedTo(Object);
        }
        else if (_checkmark.Object.Active)
        {
            // Stays active until it has shrunk, or the animation would not be seen.
            _check = _checkmark.ScaleTo(0, CHECK_HIDE_DURATION).With(Eases.InCubic).TiedTo(Object).OnComplete(() => _checkmark.Object.Active = false);
        }
    }

    internal static AvatarGridItemView Add(Ui ui)
    {
        var cell = Disc(ui, Color.Clear, 64).Add<AvatarGridItemView>();
        ui = ui.In(cell);
        Disc(ui, Palette.Track, 58).At(0, -2.5f);
        var rim = Disc(ui, Palette.Paper, 58);

        var fill = ui.Inside("Fill");
        cell._fill = fill.Parent;
        Disc(fill, Hue.Lagoon.Edge, 64).At(0, -3.5f);
        Disc(fill, Hue.Lagoon.Face, 64);
        // Covers all but the rim of the 64 disc, leaving a ring 4 wide around the portrait.
        Disc(fill, Palette.Paper, 56);

        cell._portrait = ui.Add<Picture>("Portrait");
        cell._portrait.Transform.SizeDelta = new(55.5f);

        var check = ui.Inside("Check");
        cell._checkmark = check.Parent.Transform.Pin(new(0.5f), new(22, -21), default);
        Disc(check, Palette.Paper, 22);
        Disc(check, Hue.Lagoon.Pressed, 18);
        check.Icon(Icons.Check, 13).Source = Icons.Load(Icons.Check, Color.White, Color.White);

        cell.Button = cell.Add<Button>();
        cell.Button.Transition = new ColorTransition(rim) { Normal = Palette.Paper, Pressed = Palette.Sand };
        // Needs the fill and the check, so it comes after both are made.
        cell.SetSelected(selected: false, animated: false);
        return cell;
    }

    /// <summary>
    /// A corner radius of half the size turns the square into a circle.
    /// </summary>
    static Shape Disc(Ui ui, Color color, float size) => ui.Form(color, size, size, size / 2);
}
