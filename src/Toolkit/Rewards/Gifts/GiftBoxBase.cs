using System;
using Tervin.Engine;

namespace Tervin.Trellan.Rewards;

/// <summary>A gift box in three layers, so that things can lie in it: before its back wall and behind its front.</summary>
public abstract class GiftBoxBase : Component
{
    /// <summary>The whole box; it is moved by whoever holds it.</summary>
    public Transform RootRect { get; protected set; } = null!;

    /// <summary>Where things lie in the box.</summary>
    public Transform MiddleRect { get; protected set; } = null!;

    protected Canvas BackCanvas { get; set; } = null!;

    protected Canvas MiddleCanvas { get; set; } = null!;

    protected Canvas FrontCanvas { get; set; } = null!;

    /// <summary>Opens the box and tells when its lid is off.</summary>
    public abstract void PlayOpenAnimation(Action callback);

    public void SetBackSortOrder(int order) => Raise(BackCanvas, order);

    public void SetMiddleSortOrder(int order) => Raise(MiddleCanvas, order);

    public void SetFrontSortOrder(int order) => Raise(FrontCanvas, order);

    /// <summary>The box is drawn among its neighbours again.</summary>
    public void DisableCanvases() => BackCanvas.HasOwnOrder = MiddleCanvas.HasOwnOrder = FrontCanvas.HasOwnOrder = false;

    static void Raise(Canvas layer, int order)
    {
        layer.HasOwnOrder = true;
        layer.Order = order;
    }
}
