/*
 * Turns the data of one tutorial into what is seen, and ties its steps to the course of the view
 * operator. Build fills the view and hangs up the callbacks: once the start delay has passed,
 * Appear lets input in and shows the arrow, Beckon sets it swaying when opening is complete, and
 * StopAsking and Rest undo this on the way out. On each late update the card and the arrow are
 * placed anew, since what they follow may move. Between Initialize and Dismiss, MakeWay hides or
 * shows the view when a screen opens or closes.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Animation;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Tutorials;

/// <summary>Shows the running tutorial above the screen, and makes way for popups.</summary>
public sealed class TutorialOverlayController
    : ViewController<TutorialOverlayView, TutorialDataModel>, ITutorialOverlay, IInitializable, IDismissible
{
    const float FadeDuration = 0.3f;

    /// <summary>Between an arrow that points down and the text above it, which it does not touch when it sways up.</summary>
    const float ArrowRoom = TutorialOverlayAnimator.ARROW_BOB_AMOUNT + 8;

    [Resolve] readonly ScreenTracker _screenTracker = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve] readonly PopupStack _popupStack = null!;

    readonly TutorialOverlayAnimator _animator = new();
    TutorialArrowDataModel? _arrowModel;
    /// <summary>
    /// True from ApplyArrow until Rest, so that the late update leaves the arrow alone before it is
    /// shown and after it has gone.
    /// </summary>
    bool _trackArrow;
    Presence? _presence;
    Tween? _return;

    public bool IsOpen => isOpen;

    public int CanvasSortingOrder => DrawingOrders.Tutorial;

    protected override bool hasSafeArea => true;

    public void Initialize()
    {
        this.FollowEvent<ScreenOpenedEvent>(MakeWay);
        this.FollowEvent<ScreenClosedEvent>(MakeWay);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<ScreenOpenedEvent>(MakeWay);
        this.UnfollowEvent<ScreenClosedEvent>(MakeWay);
        _presence?.End();
        Rest();
    }

    protected override void Build(TutorialDataModel model)
    {
        view.Blocker.Active = model.NeedsTouchBlocker;
        view.FadePanel.Object.Active = model.NeedsFade;
        // The button goes before the text, because fitting the text asks whether the button is
        // active.
        ShowButton(model);
        ShowText(model);
        var presence = _presence = Foreground.Expect(view.Object);
        if (!model.NeedsFade)
            presence.Stand();

        _arrowModel = model.Arrow;
        // Views come from a pool and may still show the arrow of an earlier run. It stays hidden
        // until Appear, and beyond that if the model has none.
        view.Arrow.Object.Active = false;
        var textRoom = model.TextPlace?.Size;
        view.LateUpdateCallback = () =>
        {
            // It may still be sliding in, as everything does when a screen opens.
            if (model.TextPlace is { } place && place.Object.Exists())
            {
                // A window that is pulled, or a button that comes, may leave less room.
                if (place.Size != textRoom)
                    view.FitText(textRoom = place.Size);
                // The place's position is that of its pivot. A card 52 high is raised by 26 if the
                // pivot is at the bottom (0), lowered by 26 if it is at the top (1), and not
                // shifted at 0.5.
                view.TextHolder.Position = place.Position + new Vector3(0, (0.5f - place.Pivot.Y) * view.TextHolder.Size.Y, 0);
            }
            // After the card, because lifting the text above the arrow starts from where the card
            // stands now.
            FollowAnchor();
        };

        var fade = _animator.GetOpenCloseAnimation(view.CanvasGroup, model.StartDelayInSeconds, FadeDuration);
        // Nothing is in the way that cannot be seen.
        view.CanvasGroup.BlocksInput = false;
        fade.AddCallback(new TweenForwardCheckpointCallback(model.StartDelayInSeconds, () => Appear(model)));
        // The duration includes the delay: a delay of 0.5 gives 0.8 for opening, and for closing
        // as well.
        viewOperator!.OpeningDuration = viewOperator.ClosingDuration = fade.Duration;
        viewOperator.WhileOpening += fade.GoToNormalized;
        viewOperator.WhileClosing += fade.GoToNormalized;
        new Arrival(view.CanvasGroup).Follow(viewOperator);
        viewOperator.OnStartedOpening += MakeWay;
        viewOperator.OnCompletedOpening += Beckon;
        viewOperator.OnStartedClosing += StopAsking;
        viewOperator.OnStartedClosing += presence.Leave;
        // Handlers run in the order in which they were added, so the arrow rests and the fade is
        // disposed of before the model hears that it is closed.
        viewOperator.OnCompletedClosing += Rest;
        viewOperator.OnCompletedClosing += fade.Dispose;
        viewOperator.OnCompletedClosing += model.OnClosed;
        viewOperator.OnCompletedClosing += presence.End;
    }

    void ShowButton(TutorialDataModel model)
    {
        view.CloseButton.Object.Active = model.NeedsCloseButton;
        // A pooled button may still carry the listener of an earlier run, which would accept that
        // run's model.
        view.CloseButton.ResetAllListeners();
        _clicks.Bind(view.CloseButton, () => Accept(model));
        view.CloseButtonLabel.SetLocalized("OkeyButtonText");
    }

    void ShowText(TutorialDataModel model)
    {
        view.TextHolder.Object.Active = model.TextLocalizationKey != "";
        if (model.TextLocalizationKey == "")
            return;
        var text = Localization.GetText(model.TextLocalizationKey);
        view.Text.SetTextRtl(model.TextFormatArg == "" ? text : text.Fill(model.TextFormatArg));
        view.FitText(model.TextPlace?.Size);
        var band = model.TextLocation switch
        {
            TutorialTextLocation.Top => view.TopAnchor,
            TutorialTextLocation.Bottom => view.BottomAnchor,
            _ => view.MiddleAnchor,
        };
        view.TextHolder.Object.SetParent(band.Object, keepPlace: false);
        view.TextHolder.AnchoredPosition = model.TextOffset;
    }

    void Appear(TutorialDataModel model)
    {
        // One that goes in the frame in which it came passes this moment once more.
        if (viewOperator!.State != ViewState.Opening)
            return;
        view.CanvasGroup.BlocksInput = true;
        if (model.NeedsCloseButton)
            _popupStack.TryAcceptLesson = () => TryAccept(model);
        ApplyArrow();
    }

    bool TryAccept(TutorialDataModel model)
    {
        if (!view.Object.Active)
            return false;
        Accept(model);
        return true;
    }

    void Accept(TutorialDataModel model)
    {
        // Before Close, because the service reads at the end of closing whether the tutorial was
        // accepted.
        model.OnAccepted?.Invoke();
        Close();
    }

    void StopAsking()
    {
        // Otherwise the fade begun in MakeWay could go on pulling the alpha up to 1 while the
        // closing fade pulls it down.
        _return?.Kill();
        view.CanvasGroup.BlocksInput = false;
        _popupStack.TryAcceptLesson = null;
    }

    void ApplyArrow()
    {
        if (_arrowModel is not { } arrow)
            return;
        view.Arrow.Object.Active = true;
        view.Arrow.Turn = TutorialArrowPlacement.AngleOf(arrow.Direction);
        _trackArrow = true;
        FollowAnchor();
    }

    void FollowAnchor()
    {
        if (!_trackArrow || _arrowModel is not { Anchor: { } anchor } arrow || !anchor.Object.Exists())
            return;
        var place = TutorialArrowPlacement.PlaceAt(view.Arrow.Transform, anchor, arrow.Direction, arrow.Gap);
        view.Arrow.Transform.AnchoredPosition = place + arrow.Offset + _animator.CurrentArrowBobOffset;
        // Measured without the sway, or the card would be pushed about by the moving arrow.
        if (arrow.Direction == BasicDirection.Down)
            LiftTextAbove(place + arrow.Offset);
    }

    /// <summary>Where a strip of advertising has pushed everything up, the card would lie below its own arrow.</summary>
    void LiftTextAbove(Vector2 arrow)
    {
        var text = view.TextHolder;
        var isBeside = MathF.Abs(arrow.X - text.AnchoredPosition.X) > (text.Size.X + view.Arrow.Transform.Size.X) / 2;
        if (isBeside)
            return;
        // For an arrow at 100 that is 40 high and a card 52 high, this is 100 + 20 + 28 + 26 =
        // 174. With the band at 161.5 and the card at 0 in it, the card goes up to 12.5. One that
        // stands high enough already is left where it is.
        var lowest = arrow.Y + view.Arrow.Transform.Size.Y / 2 + ArrowRoom + text.Size.Y / 2;
        var band = text.Object.Parent!.Transform.AnchoredPosition.Y;
        if (band + text.AnchoredPosition.Y < lowest)
            text.AnchoredPosition = new Vector2(text.AnchoredPosition.X, lowest - band);
    }

    void Beckon()
    {
        if (_arrowModel is { } arrow)
            _animator.StartArrowBob(view.Object, arrow.Direction, arrow.Sway);
    }

    void Rest()
    {
        _trackArrow = false;
        _animator.StopArrowBob();
    }

    /// <summary>While a popup is open the tutorial waits behind it, unseen. It comes back as gently as it first came.</summary>
    void MakeWay()
    {
        if (!view.Exists())
            return;
        var isSeen = isOpen && _screenTracker.ActiveScreen == null;
        if (isSeen == view.Object.Active)
            return;
        // Once the view is open, this fade brings it back. While it is still opening, the opening
        // fade sets the alpha, and a second one would get in its way.
        if (isSeen && viewOperator!.State == ViewState.Opened)
            _return = view.CanvasGroup.FadeTo(1, FadeDuration).From(0).TiedTo(view.Object);
        else if (!isSeen)
            _presence!.StepAside();
        view.Object.Active = isSeen;
    }
}
