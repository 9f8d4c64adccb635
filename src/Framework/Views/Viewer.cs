using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.View;

/// <summary>The canvas of the views of a context that <see cref="Context.HasViewer"/>. It opens them at once or one after the other.</summary>
public sealed class Viewer : Component, IInitializable
{
    readonly ViewStream _stream = new();

    /// <summary>The canvas shows again: what was moving when it was switched off goes on.</summary>
    internal event Action? SwitchedOn;

    public Canvas Canvas { get; private set; } = null!;

    public Transform RectTransform => Transform;

    public void Initialize()
    {
        var properties = this.Resolve<ViewerProperties>();
        if (properties.renderSpace != RenderSpace.Overlay)
            Canvas.Camera = this.Resolve<Camera>();
        Canvas.StandsInWorld = properties.renderSpace == RenderSpace.World;
        Canvas.Layer = properties.sortingLayerId;
        Canvas.HasOwnOrder = properties.overrideSorting;
        Canvas.Order = properties.sortingOrder;
        Canvas.Reference = properties.Reference;
        Canvas.IsHittable = properties.hasRaycaster;
    }

    internal void Open(ViewOperator viewOperator, bool forceOpen, int queuePriority)
    {
        if (forceOpen)
        {
            viewOperator.Open();
            return;
        }

        viewOperator.IsWaiting = true;
        this.FollowStream<ViewStream>(viewOperator.TakeTurn, queuePriority);
        if (_stream.State is StreamState.PendingPlay or StreamState.Finished)
            this.PlayStream(_stream);
    }

    /// <summary>Opens a view that waits in the queue now; its turn is given up.</summary>
    internal void OpenWaiting(ViewOperator viewOperator)
    {
        this.UnfollowStream<ViewStream>(viewOperator.TakeTurn);
        viewOperator.IsWaiting = false;
        viewOperator.Open();
    }

    protected override void OnEnabled() => SwitchedOn?.Invoke();

    protected override void OnCreated() => Canvas = Get<Canvas>() ?? Add<Canvas>();
}
