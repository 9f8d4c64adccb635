using System;
using Tervin.Engine;

namespace Tervin.Trellan.Rewards;

/// <summary>A gift box in three layers, so that things can lie in it: before its back wall and behind its front.</summary>
public abstract class GiftBoxBase : Component
{
    /// <summary>The whole box; whoever holds it moves it.</summary>
    public Transform RootRect => Transform;

    internal Canvas Back { get; set; } = null!;

    /// <summary>Where things lie in the box.</summary>
    internal Canvas Middle { get; set; } = null!;

    internal Canvas Front { get; set; } = null!;

    /// <summary>Opens the box and tells when its lid is off.</summary>
    public abstract void PlayOpenAnimation(Action? callback);

    public void SetBackSortOrder(int order) => Raise(Back, order);

    public void SetMiddleSortOrder(int order) => Raise(Middle, order);

    public void SetFrontSortOrder(int order) => Raise(Front, order);

    /// <summary>The box is drawn among its neighbours again.</summary>
    public void DisableCanvases() => Back.HasOwnOrder = Middle.HasOwnOrder = Front.HasOwnOrder = false;

    static void Raise(Canvas layer, int order)
    {
        layer.HasOwnOrder = true;
        layer.Order = order;
    }
}
