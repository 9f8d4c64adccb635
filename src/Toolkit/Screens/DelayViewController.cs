using System;
using Tervin.Palvo.View;

namespace Tervin.Trellan.General;

/// <summary>Lets the popups of a scene wait for a moment: an invisible view that takes the first place in their queue.</summary>
public sealed class DelayViewController : ViewController<DelayView, DelayViewModel>
{
    protected override bool hasSafeArea => false;

    protected override bool hasFade => false;

    protected override bool affectedByBanner => false;

    protected override void Build(DelayViewModel model)
    {
        viewOperator!.ClosingDuration = model.Delay;
        viewOperator.OnCompletedOpening += Close;
        viewOperator.OnCompletedClosing += model.OnComplete;
    }
}

public sealed class DelayViewModel(float delay, Action? onComplete) : ViewModel(forceOpen: false, queuePriority: int.MinValue)
{
    /// <summary>Seconds.</summary>
    public float Delay => delay;

    public Action? OnComplete => onComplete;
}

/// <summary>Nothing to see.</summary>
public sealed class DelayView
{
    public sealed class Source : IViewSource<DelayView>
    {
        public DelayView Spawn(Tervin.Engine.Transform? parent) => new();

        public void Despawn(DelayView item)
        {
        }
    }
}
