using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>A bar that fills in the direction of reading; gifts may stand on it.</summary>
public sealed class ProgressBarView : Component
{
    const float Height = 18;

    Shape _fill = null!;
    Shape _light = null!;
    Tween? _filling;
    float _value;

    /// <summary>The share that is filled, from 0 to 1.</summary>
    public float Value
    {
        get => _value;
        set
        {
            _value = Math.Clamp(value, 0, 1);
            Fit();
        }
    }

    /// <summary>Fills the bar up to a share, from wherever an earlier filling has come.</summary>
    public ValueTween<float> FillTo(float value, double seconds)
    {
        _filling?.Kill();
        var filling = Tweens.Number(_value, value, seconds, v => Value = v);
        _filling = filling.TiedTo(Object);
        return filling;
    }

    public void StopFilling() => _filling?.Kill();

    /// <summary>Fills the bar in other colours.</summary>
    public void Tint(Color face, Color light) => (_fill.Color, _light.Color) = (face, light);

    /// <summary>Makes a bar of an object that carries nothing else yet, for templates.</summary>
    public ProgressBarView Draw(float width, Hue hue, float value = 0)
    {
        Transform.SizeDelta = new Vector2(width, Height);
        Transform.Turns = true;
        var ui = new Ui(Object);
        ui.Form(Palette.TrackEdge, width, Height, Height / 2).Transform.Fill();
        var track = ui.Form(Palette.Track, width, Height, Height / 2 - 1).Transform.Fill();
        track.OffsetMax = new Vector2(0, -2);

        _fill = ui.Form(hue.Face, Height, Height, Height / 2).At(Corner.Left);
        _fill.Transform.Pivot = new Vector2(0, 0.5f);
        _light = new Ui(_fill.Object).Form(hue.Light, 0, 3, 1.5f);
        var light = _light.Transform;
        light.AnchorMin = new Vector2(0, 0.75f);
        light.AnchorMax = new Vector2(1, 0.75f);
        light.SizeDelta = new Vector2(3 - Height, 3);
        Value = value;
        return this;
    }

    protected override void OnResized() => Fit();

    void Fit()
    {
        _fill.Object.Active = _value > 0;
        // A little progress is a whole drop, never a sliver.
        _fill.Transform.SizeDelta = new Vector2(MathF.Max(Height, Transform.Size.X * _value), Height);
    }
}

public enum GiftState
{
    Ahead,
    Ready,
    Opened,
}

/// <summary>A gift that waits on a progress bar. One that is ready shakes now and then.</summary>
public sealed class GiftMark : Component
{
    const double ShakeInterval = 5;
    const double ShakeDuration = 0.6;
    const float ShakeAngle = 15;

    static readonly (Color From, Color To)[] Blue =
    [
        (Color.Hex("F17B52"), Color.Hex("9CC7D5")), (Color.Hex("E9653D"), Color.Hex("86B6C6")),
        (Color.Hex("CB4B2C"), Color.Hex("5F92A7")), (Color.Hex("9C3723"), Color.Hex("3F6E84")),
    ];

    GiftState _state;
    Shape _rim = null!;
    Shape _face = null!;
    Picture _gift = null!;
    Tween? _shaking;

    public GiftState State
    {
        get => _state;
        set
        {
            _state = value;
            _rim.Color = value == GiftState.Ready ? Palette.Saffron : Palette.Paper;
            _face.Color = value == GiftState.Ready ? Palette.Paper : Hue.Paper.Pressed;
            var gift = Icons.Load(value == GiftState.Opened ? Icons.GiftBoxOpen : Icons.GiftBox);
            _gift.Source = IsBlue ? gift?.Recolour(Blue) : gift;
            if (value == GiftState.Ready)
                Shake();
            else
                Rest();
        }
    }

    public Label Label { get; private set; } = null!;

    /// <summary>Whether the box is one of the blue ones.</summary>
    bool IsBlue { get; set; }

    internal static GiftMark Add(Ui ui, string text, GiftState state, float size = 50, bool isBlue = false)
    {
        var mark = ui.Add<GiftMark>();
        mark.IsBlue = isBlue;
        mark.Transform.SizeDelta = new Vector2(size);
        ui = new Ui(mark.Object);
        mark._rim = ui.Form(Palette.Paper, size, size, size / 2);
        mark._face = ui.Form(Palette.Paper, size * 0.86f, size * 0.86f, size * 0.43f);
        mark._gift = ui.Icon(Icons.GiftBox, size * 0.68f).At(0, size * 0.04f);
        mark.Label = ui.Text(text, Lettering.Label with { Size = 13 }).At(0, -size / 2 - 11);
        mark.State = state;
        return mark;
    }

    void Shake()
    {
        if (_shaking is { IsAlive: true })
            return;
        _shaking = Tweens.Sequence()
            .Wait(ShakeInterval)
            .Append(_gift.Transform.PunchAngle(ShakeAngle, ShakeDuration))
            .Repeat(-1)
            .TiedTo(Object);
    }

    void Rest()
    {
        _shaking?.Kill();
        _gift.Transform.Angles = Vector3.Zero;
    }
}

/// <summary>What shows how far something has come.</summary>
public static class Bars
{
    /// <summary>A progress bar in the colour of a button's face.</summary>
    public static ProgressBarView Progress(this Ui ui, float width, Hue hue, float value = 0) => ui.Add<ProgressBarView>().Draw(width, hue, value);

    /// <summary>A card at the menu's foot, for a feature that has a time or an amount to tell.</summary>
    public static FootCard FootCard(this Ui ui, string icon, string name = "") => Look.FootCard.Add(ui, icon, name);

    /// <summary>Progress around a round button, whose middle it shares.</summary>
    public static Ring Ring(this Ui ui, float size, Hue hue, float value = 0, float thickness = 3.6f, Color? track = null) =>
        Look.Ring.Add(ui, size, hue, value, thickness, track ?? Palette.Sand);

    /// <summary>The face of a clock that stands for itself; the middle is free for its number.</summary>
    public static Ring Clock(this Ui ui, float size, Hue hue, float value = 1)
    {
        ui.Form(Palette.Well, size + 8, size + 8, size / 2 + 4);
        return Look.Ring.Add(ui, size, hue, value, thickness: 7, Palette.Track);
    }

    /// <summary>A gift on a bar, at the share where it can be opened.</summary>
    public static GiftMark Gift(this Ui ui, ProgressBarView bar, float share, string text, GiftState state = GiftState.Ahead)
    {
        var mark = GiftMark.Add(new Ui(bar.Object), text, state);
        mark.Transform.AnchorMin = mark.Transform.AnchorMax = new Vector2(share, 0.5f);
        return mark;
    }
}
