using System;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Darkens what lies behind a popup. Over another popup the darkness moves up between the two instead of doubling.</summary>
public sealed class Dim : Shade, IPointerClick
{
    Shape _sheet = null!;
    float _age;

    static Dim() => App.Ended += static () => TimeInTheDark = 0;

    /// <summary>Somebody has tapped beside the popup.</summary>
    public event Action? Tapped;

    /// <summary>How many seconds popups have lain over the screen. What drifts behind them stands still, so that an open popup costs no drawing.</summary>
    internal static double TimeInTheDark { get; private set; }

    protected override float Strength => Palette.Dim.A;

    public void OnPointerClick(PointerEvent pointer)
    {
        // A second click still means the button that brought the popup.
        if (_age > Input.SecondClick)
            Tapped?.Invoke();
    }

    /// <summary>The lesser darkness behind a scene's controls. Behind a popup it adds nothing to the popup's own.</summary>
    public static Dim AddEvening(Ui ui, float darkness)
    {
        var dim = Add(ui);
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

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _age = 0;
    }

    protected override void OnLateUpdate()
    {
        _age += Clock.RealDelta;
        if (Opacity == 1 && Shown.Find(static shade => shade.Opacity == 1) == this)
            TimeInTheDark += Clock.Delta;
        DarkenAll();
    }

    /// <summary>Each of them, because one that has just come is drawn once before its first update.</summary>
    internal static void DarkenAll()
    {
        foreach (var shade in Shown)
            (shade as Dim)?.Darken();
    }

    /// <summary>Makes the screen as dark as the darkest of all would, with what those above leave to do.</summary>
    void Darken()
    {
        var opacity = Opacity;
        var light = 1f;
        for (var i = Shown.Count - 1; Shown[i] != this; i--)
            light = MathF.Min(light, 1 - Shown[i].Darkness);
        var missing = MathF.Max(0, 1 - (1 - Strength * opacity) / light);
        _sheet.Color = Palette.Dim.WithAlpha(opacity > 0 ? missing / opacity : 0);
    }
}
