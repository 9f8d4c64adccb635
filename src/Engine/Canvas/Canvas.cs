using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>A surface for graphics. At the top of a scene it covers the screen; nested, it sets its own drawing order.</summary>
public sealed class Canvas : Component
{
    static readonly List<Canvas> Active = [];

    int _order;

    /// <summary>Canvases with a higher order are drawn above the others.</summary>
    public int Order
    {
        get => _order;
        set
        {
            _order = value;
            Active.Sort(static (a, b) => a._order.CompareTo(b._order));
            Screen.Redraw();
        }
    }

    /// <summary>The canvases that show something now, lowest first.</summary>
    internal static IReadOnlyList<Canvas> InOrder => Active;

    bool CoversScreen => Object.Parent?.GetInParents<Canvas>() == null;

    protected override void OnEnabled()
    {
        // Behind those of the same order that are there already: the later one lies on top.
        var index = Active.FindLastIndex(c => c._order <= _order) + 1;
        Active.Insert(index, this);
        Screen.Resized += FitScreen;
        FitScreen();
    }

    protected override void OnDisabled()
    {
        Active.Remove(this);
        Screen.Resized -= FitScreen;
        Screen.Redraw();
    }

    void FitScreen()
    {
        if (!CoversScreen)
            return;
        Transform.Pivot = new Vector2(0.5f);
        Transform.Size = Screen.Size;
        Transform.Position = Vector3.Zero;
    }
}
