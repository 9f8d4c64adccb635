using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Darkens what lies behind a popup. Over another popup the darkness moves up between the two instead of doubling.</summary>
public sealed class Dim : Component, IPointerClick
{
    /// <summary>Those on the screen, the lowest first.</summary>
    static readonly List<Dim> Shown = [];

    /// <summary>How long the darkness waits for the next popup, which may come a little later.</summary>
    const double Patience = 0.7;

    Shape _sheet = null!;

    /// <summary>Whether this one only stays until the next popup stands, and whose place it keeps.</summary>
    bool _isLingering;
    Dim? _leaving;

    double _timeAlone;

    /// <summary>Whether it lies behind a scene's controls instead of a popup.</summary>
    bool _isEvening;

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

    /// <summary>Keeps the screen dark when a popup leaves, because another one follows. Some have a darkness of their own, which leaves with them.</summary>
    internal static void Linger(SceneObject popup)
    {
        var leaving = popup.GetInChildren<Dim>();
        if (leaving != null && Shown.Exists(dim => dim._leaving == leaving))
            return;
        // Just below the popup, whatever holder that stands in.
        while (popup.Parent is { } parent && parent.Get<Canvas>() == null)
            popup = parent;
        var place = popup.SiblingIndex;
        var dim = Add(new Ui(popup.Parent!));
        (dim._isLingering, dim._leaving) = (true, leaving);
        dim._sheet.Color = Color.Clear;
        dim.Object.SiblingIndex = place;
        if (leaving == null)
        {
            dim.Get<Group>()!.FadeTo(1, Moves.PopupOut).From(0).TiedTo(dim.Object);
            return;
        }
        Shown.Remove(dim);
        Shown.Insert(Shown.IndexOf(leaving), dim);
    }

    /// <summary>The lesser darkness behind a scene's controls. Behind a popup it adds nothing to the popup's own.</summary>
    public static Dim AddEvening(Ui ui, float darkness)
    {
        var dim = Add(ui);
        dim._isEvening = true;
        dim.Get<Group>()!.Alpha = darkness / Palette.Dim.A;
        return dim;
    }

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
        if (Shown.Find(static dim => !dim._isEvening) == this && Opacity == 1)
            TimeInTheDark += Clock.Delta;
        if (_isLingering)
            AwaitNext();
        // As dark as the darkest of them, with what those above leave to do.
        var light = 1f;
        for (var i = Shown.Count - 1; Shown[i] != this; i--)
            light = MathF.Min(light, 1 - Palette.Dim.A * Shown[i].Opacity);
        var opacity = Opacity;
        var missing = MathF.Max(0, 1 - (1 - Palette.Dim.A * opacity) / light);
        _sheet.Color = Palette.Dim.WithAlpha(opacity > 0 ? missing / opacity : 0);
    }

    void AwaitNext()
    {
        if (Shown.Exists(dim => dim != this && dim != _leaving && dim.Opacity == 1))
            Object.Destroy();
        _timeAlone = Shown.TrueForAll(dim => dim == this || dim._isEvening) ? _timeAlone + Clock.Delta : 0;
        if (_timeAlone < Patience)
            return;
        var group = Get<Group>()!;
        group.Alpha -= Clock.Delta / Moves.PopupOut;
        if (group.Alpha <= 0)
            Object.Destroy();
    }
}
