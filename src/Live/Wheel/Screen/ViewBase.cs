using Tervin.Engine;
using Tervin.Palvo.Animation;
using Tervin.Palvo.View;

namespace Velk.FortuneWheel;

/// <summary>How a part of a face is opened.</summary>
public class ViewModel(ViewController parentViewController, Transform parentTransform, bool animationEnabled)
    : Tervin.Palvo.View.ViewModel(parentViewController, parentTransform)
{
    /// <summary>Whether the part comes in by itself; with the whole screen it is there at once.</summary>
    public bool animationEnabled { get; } = animationEnabled;
}

/// <summary>A part of a face. It comes and goes by one movement, which is played forwards and backwards.</summary>
public abstract class ViewBase : Component
{
    TweenWrapper? _openCloseAnimWrapper;

    public abstract float OpeningDuration { get; }

    public abstract float ClosingDuration { get; }

    /// <summary>How long the movement is: as long as the slower way.</summary>
    protected virtual float TotalDuration => WheelMoves.StandardGoldenTransformationMaxDuration;

    /// <summary>Made once: whoever comes again moves as before.</summary>
    public TweenWrapper GetOpenCloseAnimation()
    {
        if (_openCloseAnimWrapper != null)
            return _openCloseAnimWrapper;
        var movement = Tweens.Sequence();
        movement.TiedTo(Object);
        CreateOpenCloseAnimation(movement);
        movement.Wait(TotalDuration - movement.Duration);
        return _openCloseAnimWrapper = new TweenWrapper(movement);
    }

    protected abstract void CreateOpenCloseAnimation(Sequence movement);
}

/// <summary>A part of the daily wheel, for which the golden one makes room.</summary>
public abstract class StandardViewBase : ViewBase
{
    public override float OpeningDuration => WheelMoves.GoldenToStandardDuration;

    public override float ClosingDuration => WheelMoves.StandardToGoldenDuration;
}

public abstract class GoldenViewBase : ViewBase
{
    public override float OpeningDuration => WheelMoves.StandardToGoldenDuration;

    public override float ClosingDuration => WheelMoves.GoldenToStandardDuration;
}

/// <summary>A part of what stands there when all is spun.</summary>
public abstract class CompletedViewBase : ViewBase
{
    public override float OpeningDuration => WheelMoves.StandardToCompletedDuration;

    public override float ClosingDuration => WheelMoves.CompletedToStandardDuration;

    protected override float TotalDuration => WheelMoves.StandardCompletedTransformationMaxDuration;
}

/// <summary>Opens a part of a face within the wheel's screen.</summary>
public abstract class ViewControllerBase<TView, TModel> : ViewController<TView, TModel> where TView : ViewBase where TModel : ViewModel
{
    protected override void Build(TModel model) => viewOperator!.MoveWith(view.GetOpenCloseAnimation(), view.OpeningDuration, view.ClosingDuration, model);
}

/// <summary>A part that only has to be there.</summary>
public sealed class PartViewController<TView> : ViewControllerBase<TView, ViewModel> where TView : ViewBase;

/// <summary>A part with lamps, which play while there is something to spin.</summary>
public interface ILitView
{
    void SetReadyToSpin(bool isReady);
}

public sealed class LitPartViewController<TView> : ViewControllerBase<TView, ViewModel> where TView : ViewBase, ILitView
{
    public void SetReadyToSpin(bool isReady)
    {
        if (isOpen)
            view.SetReadyToSpin(isReady);
    }
}

static class PartOperatorExtensions
{
    /// <summary>Lets a part come and go by its movement. Only its first coming may be without.</summary>
    public static void MoveWith(this ViewOperator part, TweenWrapper movement, float opening, float closing, ViewModel model)
    {
        part.OpeningDuration = model.animationEnabled ? opening : 0;
        part.ClosingDuration = closing;
        part.OnCompletedOpening += () => part.OpeningDuration = opening;
        part.WhileOpening += movement.GoToNormalized;
        part.WhileClosing += movement.GoToNormalized;
    }
}
