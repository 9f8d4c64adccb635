using System;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.General;

/// <summary>
/// Keeps the screen as dark as it was where something leaves, for as long as something else is to come. If nothing is, the light comes back
/// with the going of what leaves.
/// </summary>
sealed class Dusk : Component
{
    Dim _dim = null!;
    Group _group = null!;
    Shade _leaving = null!;

    /// <summary>Stands in for the dark behind a view that begins to leave.</summary>
    public static void Fall(SceneObject view)
    {
        // With its whole scene, nothing is left to be dark.
        if (view.GetInChildren<Shade>() is not { IsActive: true } leaving)
            return;
        var place = PlaceOf(view);
        var dim = Dim.Add(new Ui(place.Parent ?? AddCanvasBelow(place)));
        var dusk = dim.Add<Dusk>();
        (dusk._dim, dusk._group, dusk._leaving) = (dim, dim.Get<Group>()!, leaving);
        dusk._group.Alpha = MathF.Min(1, leaving.Darkness / Palette.Dim.A);
        // Whoever taps means what comes, or what has been there before.
        dusk._group.BlocksInput = false;
        if (place.Parent != null)
            dusk.Object.SiblingIndex = place.SiblingIndex;
        dim.StandBelow(leaving);
        Dim.DarkenAll();
    }

    protected override void OnUpdate()
    {
        if (Foreground.IsSomethingComing)
            StayBelowWhatComes();
        else if (_leaving.Object.Exists() && _leaving.Object.ActiveInHierarchy)
            _group.Alpha = MathF.Min(_group.Alpha, _leaving.Opacity);
        else
            _group.Alpha -= Clock.Delta / Moves.PopupOut;
        if (_group.Alpha <= 0 || _dim.IsCovered(except: _leaving))
            End();
    }

    void End()
    {
        // It may have a canvas to itself.
        if (Object.Parent is { Name: nameof(Dusk) } own)
            own.Destroy();
        else
            Object.Destroy();
    }

    void StayBelowWhatComes()
    {
        foreach (var view in Foreground.Coming)
        {
            var place = PlaceOf(view);
            if (place.Parent == Object.Parent)
                Object.SiblingIndex = Math.Min(Object.SiblingIndex, place.SiblingIndex);
            else if (OrderOf(place).CompareTo(OrderOf(Object)) < 0)
            {
                Object.SetParent(place.Parent, keepPlace: false);
                Object.SiblingIndex = place.SiblingIndex;
            }
        }
    }

    /// <summary>A view may stand in a holder of its own; the canvas is what it shares with others.</summary>
    static SceneObject PlaceOf(SceneObject view)
    {
        while (view.Parent is { } parent && parent.Get<Canvas>() == null)
            view = parent;
        return view;
    }

    static (int Layer, int Order) OrderOf(SceneObject place) => (place.Parent ?? place).Get<Canvas>() is { } canvas ? (canvas.Layer, canvas.Order) : default;

    /// <summary>What lies above all scenes is its own canvas.</summary>
    static SceneObject AddCanvasBelow(SceneObject card)
    {
        var (layer, order) = OrderOf(card);
        var canvas = new SceneObject(nameof(Dusk)).Add<Canvas>();
        (canvas.Layer, canvas.Order) = (layer, order - 1);
        canvas.Object.Persist();
        return canvas.Object;
    }
}
