/*
 * Keeps the button beside the gear in step with the butterfly. Refresh runs once at the start and
 * on every state event, takes a snapshot, and opens, fills or removes the button accordingly.
 * Removal is animated by Leave, so for a moment the button is still open although the butterfly is
 * idle; _exit marks that time.
 */
using System.Globalization;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Board.Layouts;

namespace Velk.Butterfly;

/// <summary>Shows in a level how the butterfly stands; without one there is no button.</summary>
public sealed class ButterflyGameButtonViewController : ViewController<ButterflyGameButtonView>, IInitializable, IDismissible
{
    const double ExitDuration = 0.4;
    const float ExitRise = 100;

    [Resolve] readonly GameUILayoutController _layout = null!;
    [Resolve] readonly ButterflyEventController _butterfly = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    /// <summary>
    /// Not null only while the button is leaving.
    /// </summary>
    Sequence? _exit;

    public ButterflyGameButtonView? View => view;

    public void Initialize()
    {
        this.FollowEvent<ButterflyEventStateRefreshEvent>(Refresh);
        // A gift may have waited before this level began.
        Refresh();
    }

    public void Dismiss()
    {
        this.UnfollowEvent<ButterflyEventStateRefreshEvent>(Refresh);
        // Otherwise its last step could still call Close after the dismissal.
        _exit?.Kill();
    }

    protected override void Build() => _clicks.Bind(view.Button, () => this.SendEvent(new ButterflyEventOpenCommand()));

    void Refresh()
    {
        var butterfly = _butterfly.Snapshot();
        if (butterfly.State == ButterflyState.Idle)
        {
            Leave();
            return;
        }
        // One that comes while the last one leaves takes its button over.
        if (_exit != null)
        {
            _exit.Kill();
            _exit = null;
            Close();
        }
        // While the layout is not open there is no place for the button; the next refresh tries
        // again.
        if (!isOpen && _layout.isOpen)
            Open(_layout, _layout.TopRightSecondButtonHolder);
        if (!isOpen)
            return;
        // A gift has no color to show, so the box stands for it; the note below is the claim text,
        // the rest still to wait, or the moves left.
        view.SetIcon(butterfly.State == ButterflyState.Ready ? Icons.GiftBox : ButterflyLook.IconOf(butterfly.ActiveColor));
        view.SetNote(
            butterfly.State switch
            {
                ButterflyState.Ready => Localization.GetText("ClaimText"),
                ButterflyState.Waiting => TimerText.Format(butterfly.WaitingRemaining),
                _ => butterfly.CatchingMovesLeft.ToString(CultureInfo.InvariantCulture),
            },
            isClaim: butterfly.State == ButterflyState.Ready);
    }

    void Leave()
    {
        // Further news of an idle butterfly must not start the exit anew.
        if (!isOpen || _exit != null)
            return;
        _exit = Tweens.Sequence()
            .Insert(0, view.Fading.FadeTo(0, ExitDuration).With(Eases.InQuad))
            .Insert(0, view.Transform.MoveYTo(view.Transform.AnchoredPosition.Y + ExitRise, ExitDuration).With(Eases.InQuad))
            .Call(ExitDuration, () =>
            {
                // Forgotten before closing, so that the next Refresh does not take a finished exit
                // for a running one.
                _exit = null;
                Close();
            });
        _exit.TiedTo(view.Object);
    }
}
