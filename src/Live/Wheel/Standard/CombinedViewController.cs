/*
 * Opens and closes the parts of the daily wheel whenever the face changes. Each OpenedEvent
 * carries the previous and the new face, and Change picks the steps for that pair; a pair without
 * a case does nothing. Parts that both faces share stay open between Standard and Completed, so
 * only the button, the countdown and the lamps change there. Coming from nothing or from the
 * golden wheel, the shared parts are opened anew.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.FortuneWheel.Standard;

/// <summary>Brings and takes away the parts of the daily wheel, and those of one that is all spun.</summary>
public sealed class CombinedViewController : IInitializable, IDismissible
{
    [Resolve] readonly LayoutController _layoutController = null!;
    [Resolve] readonly PartViewController<OuterFrameView> _outerFrameViewController = null!;
    [Resolve] readonly RotatorViewController _rotatorViewController = null!;
    [Resolve] readonly LitPartViewController<InnerFrameView> _innerFrameViewController = null!;
    [Resolve] readonly LitPartViewController<CenterView> _centerViewController = null!;
    [Resolve] readonly CompletedCountdownViewController _completedCountdownViewController = null!;
    [Resolve] readonly CompletedCloseButtonViewController _completedCloseButtonViewController = null!;
    [Resolve] readonly RewardedSpinButtonViewController _rewardedButtonViewController = null!;
    [Resolve] readonly FadeViewController _fadeViewController = null!;
    [Resolve] readonly IState _state = null!;
    [Resolve] readonly FortuneWheelAudioSource _audioSource = null!;

    // Before everybody else: they find the face as it is then.
    public void Initialize() => this.FollowEvent<OpenedEvent>(Change, int.MinValue);

    public void Dismiss() => this.UnfollowEvent<OpenedEvent>(Change);

    void Change(OpenedEvent opened)
    {
        // On the first opening the parts are opened without their own animation; coming from
        // another face they are animated.
        var isFirst = opened.PreviousType == Type.None;
        switch (opened.PreviousType, opened.Type)
        {
            case (Type.None or Type.Golden, Type.Standard):
                if (isFirst)
                    _audioSource.PlayFortuneOpen();
                OpenWheel(!isFirst, readyToSpin: true);
                OpenSpinButton(!isFirst);
                _state.SetShown();
                break;
            // The rim and disc are needed here too, as the countdown lies over them, but no spin
            // button is opened.
            case (Type.None or Type.Golden, Type.Completed):
                OpenWheel(!isFirst, readyToSpin: false);
                OpenCompleted(!isFirst);
                break;
            // The wheel is already open, so it is not opened again. The spin button has to go
            // because the close button takes the same holder.
            case (Type.Standard, Type.Completed):
                OpenCompleted(animationEnabled: true);
                SetReadyToSpin(false);
                _rewardedButtonViewController.Close();
                break;
            // The wheel stayed open under the countdown, so the rotator is not built again and
            // would not fill its disc by itself. The countdown may have cleared the slices after
            // its opening, which is why they are set by hand here.
            case (Type.Completed, Type.Standard):
                CloseCompleted();
                SetReadyToSpin(true);
                // A day may begin before the blades have closed over the slices of the last one.
                _rotatorViewController.SetSlices();
                OpenSpinButton(animationEnabled: true);
                _state.SetShown();
                break;
            // The fade is not closed on the way to the golden wheel; in this class only leaving
            // for Type.None closes it.
            case (Type.Standard, Type.Golden):
                CloseWheel();
                _rewardedButtonViewController.Close();
                break;
            case (Type.Completed, Type.Golden):
                CloseWheel();
                CloseCompleted();
                break;
            // Only the fade is told to close here; the other parts get no call from this class.
            case (Type.Standard or Type.Completed, Type.None):
                _fadeViewController.Close();
                break;
        }
    }

    /// <summary>
    /// Opening the rotator also fills its slices, through its Build. The lamps and the pointer are
    /// then set to match whether a spin is left.
    /// </summary>
    void OpenWheel(bool animationEnabled, bool readyToSpin)
    {
        _outerFrameViewController.Open(In(_layoutController.OuterFrameHolder, animationEnabled));
        _rotatorViewController.Open(In(_layoutController.RotatorHolder, animationEnabled));
        _innerFrameViewController.Open(In(_layoutController.InnerFrameHolder, animationEnabled));
        _centerViewController.Open(In(_layoutController.CenterHolder, animationEnabled));
        SetReadyToSpin(readyToSpin);
        _fadeViewController.Open(_layoutController, _layoutController.FadeHolder);
    }

    /// <summary>
    /// The countdown goes into the holder of the hub, and the close button into that of the spin
    /// button.
    /// </summary>
    void OpenCompleted(bool animationEnabled)
    {
        _completedCountdownViewController.Open(In(_layoutController.CenterHolder, animationEnabled));
        _completedCloseButtonViewController.Open(In(_layoutController.ButtonHolder, animationEnabled));
    }

    // One that still leaves would come back as it was, asleep after its spin.
    void OpenSpinButton(bool animationEnabled)
    {
        // SpinController leaves the button disabled after the last spin, so the old one must be
        // gone before the new one opens.
        _rewardedButtonViewController.CloseImmediately();
        _rewardedButtonViewController.Open(In(_layoutController.ButtonHolder, animationEnabled));
    }

    void CloseWheel() => CloseAll(_centerViewController, _outerFrameViewController, _rotatorViewController, _innerFrameViewController);

    void CloseCompleted() => CloseAll(_completedCountdownViewController, _completedCloseButtonViewController);

    void SetReadyToSpin(bool isReady)
    {
        _innerFrameViewController.SetReadyToSpin(isReady);
        _centerViewController.SetReadyToSpin(isReady);
    }

    ViewModel In(Tervin.Engine.Transform holder, bool animationEnabled) => new(_layoutController, holder, animationEnabled);

    static void CloseAll(params ViewController[] parts)
    {
        foreach (var part in parts)
            part.Close();
    }
}
