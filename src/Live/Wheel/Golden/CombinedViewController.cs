/*
 * Opens and closes the views of the golden wheel in step with OpenedEvent, which carries the new
 * face and the one before it. Change decides between opening, closing and merely marking the state
 * closed. OpenElements hands each part its own holder from the layout controller, and
 * CloseElements closes the same seven parts.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.FortuneWheel.Golden;

/// <summary>Brings and takes away the parts of the golden wheel.</summary>
public sealed class CombinedViewController : IInitializable, IDismissible
{
    [Resolve] readonly LayoutController _layoutController = null!;
    [Resolve] readonly IState _state = null!;
    [Resolve] readonly PartViewController<OuterFrameView> _outerFrameViewController = null!;
    [Resolve] readonly RotatorViewController _rotatorViewController = null!;
    [Resolve] readonly PartViewController<InnerFrameView> _innerFrameViewController = null!;
    [Resolve] readonly PartViewController<CenterView> _centerViewController = null!;
    [Resolve] readonly IAPSpinButtonViewController _iapButtonViewController = null!;
    [Resolve] readonly FadeViewController _fadeViewController = null!;
    [Resolve] readonly InfoButtonController _infoButtonController = null!;
    [Resolve] readonly FortuneWheelAudioSource _audioSource = null!;

    public void Initialize() => this.FollowEvent<OpenedEvent>(Change, int.MinValue);

    public void Dismiss() => this.UnfollowEvent<OpenedEvent>(Change);

    void Change(OpenedEvent opened)
    {
        // Type.None as the previous face means that the screen itself is just opening, so the
        // parts appear without their own animation. Coming from another wheel face, they are
        // animated.
        if (opened.Type == Type.Golden)
        {
            OpenElements(animationEnabled: opened.PreviousType != Type.None);
        }
        else if (opened.PreviousType == Type.Golden)
        {
            // Runs before the inner check, so the state is closed both when another face follows
            // and when the whole screen goes.
            _state.SetClosed();
            // With the whole screen they leave as they are.
            if (opened.Type != Type.None)
                CloseElements();
        }
    }

    void OpenElements(bool animationEnabled)
    {
        if (animationEnabled)
            _audioSource.PlayFortuneStandardToGolden();
        _outerFrameViewController.Open(In(_layoutController.OuterFrameHolder));
        _rotatorViewController.Open(In(_layoutController.RotatorHolder));
        _innerFrameViewController.Open(In(_layoutController.InnerFrameHolder));
        _centerViewController.Open(In(_layoutController.CenterHolder));
        _iapButtonViewController.Open(In(_layoutController.ButtonHolder));
        _infoButtonController.Open(In(_layoutController.InfoButtonHolder));
        // With no animation there was no earlier face whose night could lie beneath, so the fade
        // gets the opposite flag and takes the darker blended colour.
        _fadeViewController.Open(_layoutController, _layoutController.FadeHolder, isAlone: !animationEnabled);

        ViewModel In(Transform holder) => new(_layoutController, holder, animationEnabled);
    }

    void CloseElements()
    {
        // Reached on a change to another face, so the sound of the change back belongs here and is
        // not heard when the screen closes.
        _audioSource.PlayFortuneGoldenToStandard();
        ViewController[] parts =
        [
            _outerFrameViewController, _rotatorViewController, _innerFrameViewController, _centerViewController,
            _iapButtonViewController, _infoButtonController, _fadeViewController,
        ];
        foreach (var part in parts)
            part.Close();
    }
}
