using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Darkens what lies behind a popup. Over another popup the darkness moves up between the two instead of doubling.</summary>
public sealed class Dim : Component, IPointerClick
{
    /// <summary>Those on the screen, the lowest first.</summary>
    static readonly List<Dim> Shown = [];

    Shape _sheet = null!;

    static Dim() => App.Ended += static () => TimeInTheDark = 0;

    /// <summary>Somebody has tapped beside the popup.</summary>
    public event Action? Tapped;

    /// <summary>How many seconds popups have lain over the screen. What drifts behind them stands still, so that an open popup costs no drawing.</summary>
    internal static double TimeInTheDark { get; private set; }

    /// <summary>How much of it can be seen: it fades by itself or with the whole popup.</summary>
    float Opacity
    {
        get
        {
            var opacity = 1f;
            for (var piece = Object; piece != null; piece = piece.Parent)
                opacity *= piece.Get<Group>()?.Alpha ?? 1;
            return opacity;
        }
    }

    public void OnPointerClick(PointerEvent pointer) => Tapped?.Invoke();

    internal static Dim Add(Ui ui)
    {
        var dim = ui.Add<Dim>();
        dim.Transform.Fill();
        dim._sheet = dim.Add<Shape>();
        dim._sheet.Color = Palette.Dim;
        dim.Add<Group>().FadesAsOne = false;
        return dim;
    }

    protected override void OnEnabled() => Shown.Add(this);

    protected override void OnDisabled() => Shown.Remove(this);

    protected override void OnLateUpdate()
    {
        if (Shown[0] == this && Opacity == 1)
            TimeInTheDark += Clock.Delta;
        var share = 1f;
        for (var i = Shown.Count - 1; Shown[i] != this; i--)
            share *= 1 - Shown[i].Opacity;
        _sheet.Color = Palette.Dim.WithAlpha(Palette.Dim.A * share);
    }
}
