using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Something over the whole screen that darkens what lies below it.</summary>
public abstract class Shade : Component
{
    /// <summary>Those on the screen, the lowest first.</summary>
    private protected static readonly List<Shade> Shown = [];

    /// <summary>How dark it makes the screen where it is fully there.</summary>
    protected abstract float Strength { get; }

    internal float Darkness => Strength * Opacity;

    /// <summary>How much of it can be seen: it fades by itself or with the whole popup.</summary>
    internal float Opacity
    {
        get
        {
            var opacity = 1f;
            for (var piece = Object; piece != null; piece = piece.Parent)
                opacity *= piece.Get<Group>()?.Alpha ?? 1;
            return opacity;
        }
    }

    (int Layer, int Order) Height => Object.GetInParents<Canvas>() is { } canvas ? (canvas.Layer, canvas.Order) : default;

    protected override void OnEnabled()
    {
        var place = Shown.Count;
        // A notice stays above the popup that comes after it.
        while (place > 0 && Shown[place - 1].Height.CompareTo(Height) > 0)
            place--;
        Shown.Insert(place, this);
    }

    protected override void OnDisabled() => Shown.Remove(this);

    /// <summary>Whether one above it is fully there.</summary>
    internal bool IsCovered(Shade? except)
    {
        for (var i = Shown.Count - 1; Shown[i] != this; i--)
        {
            if (Shown[i] != except && Shown[i].Opacity == 1)
                return true;
        }
        return false;
    }

    /// <summary>Lies below another one, although it came later.</summary>
    internal void StandBelow(Shade other)
    {
        Shown.Remove(this);
        Shown.Insert(Shown.IndexOf(other), this);
    }
}
