using Tervin.Palvo.View;

namespace Tervin.Trellan.General;

/// <summary>Lets the popups of a scene wait for a moment: an invisible view that takes the first place in their queue.</summary>
public sealed class DelayViewController : ViewController<DelayView, DelayViewModel>
{
    protected override void Build(DelayViewModel model)
    {
        viewOperator!.ClosingDuration = model.Delay;
        viewOperator.OnCompletedOpening += Close;
        viewOperator.OnCompletedClosing += model.OnComplete;
    }
}
