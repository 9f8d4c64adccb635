/*
 * Shows the bank's button in the bottom right corner once the bank is unlocked, and keeps its ring
 * in step with the tracker. The tracker holds the truth; the ring only runs after it, when letters
 * land or a reward is claimed. A click doesn't open the popup itself but sends a command. Other
 * classes use the button as an anchor for flights and lessons.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Levels;
using Velk.Board.Layouts;
using Velk.Board.Session;

namespace Velk.Boosters.WordBank;

/// <summary>The bank in a level. Its ring moves on when the letters of a word have reached it.</summary>
public sealed class WordBankButtonController : ViewController<WordBankButtonView>, IWordBankButtonAnchor, IInitializable, IDismissible
{
    const float FILL_TWEEN_DURATION = 0.25f;
    const float SHAKE_DURATION = 0.35f;
    const float SHAKE_STRENGTH = 12;
    const int SHAKE_VIBRATO = 14;

    [Resolve] readonly GameUILayoutController _gameUILayout = null!;
    [Resolve] readonly WordBankTracker _tracker = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve] readonly InteractionManager _interactionMgr = null!;
    [Resolve] readonly ScreenTracker _screenTracker = null!;

    Tween? _fillTween;
    Tween? _shakeTween;

    public Transform? ButtonRect => view?.Button.Transform;

    /// <summary>
    /// The button's own place if there is one, else the holder where it would stand, else the
    /// world's origin.
    /// </summary>
    public Vector2 FlightAnchorPosition => (ButtonRect ?? (_gameUILayout.isOpen ? _gameUILayout.BottomRightButtonHolder : null)) is { } place
        ? place.ToWorld(Vector2.Zero)
        : Vector2.Zero;

    public void Initialize()
    {
        // Without a layout nothing is shown or followed for this level.
        if (!_gameUILayout.isOpen)
            return;
        // Covers a bank unlocked earlier; the event below covers one unlocked during the level.
        if (_tracker.IsUnlocked)
            Appear();
        this.FollowEvent<WordBankUnlockedEvent>(Appear);
        this.FollowEvent<BonusWordFlightLandedEvent>(FollowProgress);
        this.FollowEvent<WordBankClaimedEvent>(FollowProgress);
        this.FollowEvent<BonusWordRepeatedEvent>(Shake);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WordBankUnlockedEvent>(Appear);
        this.UnfollowEvent<BonusWordFlightLandedEvent>(FollowProgress);
        this.UnfollowEvent<WordBankClaimedEvent>(FollowProgress);
        this.UnfollowEvent<BonusWordRepeatedEvent>(Shake);
    }

    protected override void Build()
    {
        _clicks.Bind(view.Button, Ask);
        // A new view takes the present fill at once, without a tween.
        view.Progress.Value = _tracker.Fill;
    }

    void Appear()
    {
        Open(_gameUILayout, _gameUILayout.BottomRightButtonHolder);
        _gameUILayout.ClearCorner();
    }

    void Ask()
    {
        if (!_interactionMgr.IsBlocked(InteractionGroup.UI))
            this.SendEvent(new WordBankOpenCommand("button", _screenTracker.GetEntryScreenName()));
    }

    void FollowProgress()
    {
        // Events may come before the bank is unlocked, when there is no button.
        if (view is not { } shown)
            return;
        // Two tweens would write the same ring. The new one starts from what is shown: stopped at
        // 0.3 on the way to 0.4, with the fill now 0.5, it runs from 0.3 to 0.5.
        _fillTween?.Kill();
        _fillTween = Tweens.Number(shown.Progress.Value, _tracker.Fill, FILL_TWEEN_DURATION, value => shown.Progress.Value = value)
            .With(Eases.OutCubic).TiedTo(shown.Object);
    }

    void Shake()
    {
        if (view is not { } shown)
            return;
        _shakeTween?.Kill();
        // A shake cut short leaves the button off its place; without this, repeated shakes would
        // start from there and let it drift.
        shown.Transform.AnchoredPosition = Vector2.Zero;
        _shakeTween = shown.Transform.Shake(new Vector2(SHAKE_STRENGTH, 0), SHAKE_DURATION, SHAKE_VIBRATO, randomness: 0);
    }
}
