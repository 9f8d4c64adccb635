/*
 * Keeps a card for the wheel in the menu in step with the wheel's state. Between Initialize and
 * Dismiss the controller listens for news: a state change may open or close the card, while a
 * finished spin or a tick of the countdown only redraws its badge and note. Build ties the click
 * to Controller.Open and draws the card for the first time.
 */
using System.Globalization;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.FortuneWheel;

/// <summary>The wheel's card at the foot of the menu.</summary>
public sealed class FortuneWheelMenuButtonView : Component
{
    public static readonly Template<FortuneWheelMenuButtonView> Template = new("FortuneWheelMenuButton", static (view, ui) =>
    {
        view.Card = ui.FootCard(Icons.Wheel);
        view.Card.Name.SetLocalized("WheelText");
        view.Card.WideName.SetLocalized("WheelText");
    });

    public FootCard Card { get; private set; } = null!;
}

/// <summary>Shows in the menu how the wheel stands, and opens it.</summary>
public sealed class FortuneWheelMenuButtonViewController : ViewController<FortuneWheelMenuButtonView>, IInitializable, IDismissible
{
    [Resolve] readonly IState _state = null!;
    [Resolve] readonly Standard.IState _standard = null!;
    [Resolve] readonly IButtonLayoutController _layout = null!;
    [Resolve] readonly Controller _controller = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    public void Initialize()
    {
        // The events tell only of later changes, so the state that holds now is applied by hand.
        SetButtonState();
        this.FollowEvent<StateChangedEvent>(SetButtonState);
        this.FollowEvent<SpinCompletedEvent>(ApplyVisuals);
        this.FollowTimer<FortuneWheelCountdownTimer>(ApplyVisuals);
    }

    public void Dismiss()
    {
        // Each subscription made in Initialize has its counterpart here; one added there needs one
        // here as well.
        this.UnfollowEvent<StateChangedEvent>(SetButtonState);
        this.UnfollowEvent<SpinCompletedEvent>(ApplyVisuals);
        this.UnfollowTimer<FortuneWheelCountdownTimer>(ApplyVisuals);
    }

    protected override void Build()
    {
        // Cleared first, so that building again on the same card does not leave two click handlers
        // on it.
        view.Card.Button.ResetAllListeners();
        _clicks.Bind(view.Card.Button, _controller.Open);
        ApplyVisuals();
    }

    void SetButtonState()
    {
        // Unknown hides the card just as Disabled does. Otherwise it opens once the layout is
        // open, and a card already open is only redrawn.
        if (_state.GetState() is StateType.Unknown or StateType.Disabled)
            Close();
        else if (_layout.isOpen && !isOpen)
            Open(_layout.ViewController, _layout.BottomRightButtonHolder);
        else
            ApplyVisuals();
    }

    void ApplyVisuals()
    {
        // Events and ticks can come while there is no card to draw on.
        if (view == null)
            return;
        var state = _state.GetState();
        view.Card.ShowBadge(state switch
        {
            StateType.AvailableWithFreeSpin => Localization.GetText("FreeText"),
            StateType.Available => _standard.GetShownRemainingSpinCount().ToString(CultureInfo.InvariantCulture),
            _ => "",
        });
        // Worked out afresh on each call, so the ticks make it count down: with the next wheel at
        // 18:00 and the time 15:30, 2.5 hours are formatted. Any other state clears the note.
        view.Card.ShowNote(state == StateType.Completed ? TimerText.Format(_standard.GetNextAvailableTime() - DateExtension.Now) : "");
    }
}
