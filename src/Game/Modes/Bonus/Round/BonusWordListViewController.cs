/*
 * Opens the ticket when the layout is open and keeps it up to date. The frame event of the view
 * drives the round through FrameTick, after which the clock is painted from the timer. A found
 * word is reported to the round at once, but the shown copies and coins rise only as letters and
 * coins land. Build takes the starting numbers from the session and the store.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;
using Velk.Board.Layouts;
using Velk.Board.Session;
using Velk.Board.WordList;

namespace Velk.Modes.Bonus;

/// <summary>Shows how the round stands, in place of the word list, and lets its clock run.</summary>
public sealed class BonusWordListViewController : ViewController<BonusWordListView>, IWordListController, IInitializable, IDismissible
{
    const double PROGRESS_FILL_DURATION = 0.3;
    const float TARGET_FONT_SCALE = 0.5f;
    const float TIMER_PULSE_SCALE = 0.25f;
    const double TIMER_PULSE_DURATION = 0.25;
    const int URGENT_THRESHOLD_SECONDS = 10;

    /// <summary>A smaller part of the ring is not worth a new picture.</summary>
    const float RingStep = 0.001f;

    const float WordPunchScale = 0.03f;
    const double WordPunchDuration = 0.15;

    [Resolve] readonly GameUILayoutController _gameUILayout = null!;
    [Resolve] readonly BonusLevelController _round = null!;
    [Resolve] readonly BonusTimerService _timer = null!;
    [Resolve] readonly BonusSessionStore _store = null!;
    [Resolve] readonly BonusLevelProgress _progress = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;

    CounterPunch? _coinPunch;
    Tween? _pulse;
    Tween? _wordPunch;
    /// <summary>
    /// Copies whose letters have landed; it can trail the session while letters are still flying.
    /// </summary>
    int _found;
    int _coins;
    /// <summary>
    /// The second painted last, kept so that the text is set only when it changes.
    /// </summary>
    int _lastSeconds;
    float _shownRatio;

    public float ContentHeight => 150;

    /// <summary>Between the ticket and the board only the tip would be seen, so it stays behind the board.</summary>
    public float CrownDepth => -30;

    public Group? ViewCanvasGroup => view?.CanvasGroup;

    /// <summary>Where the coins of a copy land; none while the panel is closed.</summary>
    public RewardHolderData? CoinFlightTarget => view == null ? null : new RewardHolderData(view.CoinIcon.Transform, view.Object);

    public void Initialize()
    {
        // Without an open layout there is no ticket, and so no frame event from it to drive the
        // round.
        if (!_gameUILayout.isOpen)
            return;
        Open(_gameUILayout, _gameUILayout.TargetHolder);
        this.FollowEvent<WordFoundEvent>(_round.NotifyWordFound);
        this.FollowEvent<WordFoundFlightLandedEvent>(CountCopy);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WordFoundEvent>(_round.NotifyWordFound);
        this.UnfollowEvent<WordFoundFlightLandedEvent>(CountCopy);
        _coinPunch?.Stop();
    }

    // All copies share one word, which stays as it is.
    public void TintWord(string word, Color color)
    {
    }

    public void SwellWord(string word)
    {
    }

    public void SetFoundColor(string word, Color color)
    {
    }

    public bool TryGetLetterTargets(string word, out IReadOnlyList<Vector2> worldPositions, out float targetWorldFontSize)
    {
        // The word asked for is not looked at, since the ticket shows only the word of the round.
        // The measured font size is then halved for the letters that fly in.
        var isKnown = WordGlyphTargets.TryGet(view?.WordText, _round.Word, out worldPositions, out targetWorldFontSize);
        targetWorldFontSize *= TARGET_FONT_SCALE;
        return isKnown;
    }

    public void AddCoinsToCounter(int amount)
    {
        // Added before the view is checked, so the sum stays right without a ticket; the punch
        // gets ShowCoins to write it.
        _coins += amount;
        // The last coins may still be flying when the ticket has gone.
        if (view != null)
            _coinPunch?.Play(ShowCoins);
    }

    protected override void Build()
    {
        // Neither value can come from the clock, so the first ShowTime paints both text and ring.
        // As no second is below int.MinValue, that first painting does not pulse either.
        _lastSeconds = int.MinValue;
        _shownRatio = -1;
        // A ticket built in the middle of a round starts from what was already found and earned.
        _found = _session.FoundWordsCount;
        _coins = _store.GetEarnedCoins(_progress.Current);
        _coinPunch = new CounterPunch(view.CoinIcon.Transform, view.CoinText.Transform, view.Object);
        view.HeaderText.SetLocalized("BonusFindAsManyText");
        view.WordText.SetTextRtl(_round.Word);
        view.ProgressBar.Value = FoundShare();
        ShowCopies();
        ShowCoins();
        ShowTime();
        view.FrameTicked += Tick;
        view.AppPaused += SaveWhenPaused;
    }

    void Tick(float seconds)
    {
        // The round goes first, so that the clock painted next shows what this frame has changed.
        _round.FrameTick(seconds);
        ShowTime();
    }

    void SaveWhenPaused(bool paused)
    {
        if (paused)
            _round.SaveNow();
    }

    void CountCopy()
    {
        _found++;
        // The last letters may land when the ticket has gone.
        if (view == null)
            return;
        ShowCopies();
        view.ProgressBar.FillTo(FoundShare(), PROGRESS_FILL_DURATION).With(Eases.OutCubic);
        // Completing a punch that still runs brings the word back to its resting size; otherwise
        // quick copies would start from a swollen one.
        _wordPunch?.Kill(complete: true);
        _wordPunch = view.WordText.Transform.PunchScale(WordPunchScale, WordPunchDuration, vibrato: 1, elasticity: 0.5f);
    }

    void ShowTime()
    {
        // A round with no time allotted shows an empty ring instead of dividing by zero.
        var ratio = _timer.Allotted > 0 ? Math.Clamp(_timer.Remaining / _timer.Allotted, 0, 1) : 0;
        // With 120 seconds allotted, a step of 0.001 repaints the ring about every 0.12 seconds.
        // Zero is let through however small the step, or a sliver could remain when time is up.
        if (ratio != _shownRatio && (ratio == 0 || MathF.Abs(ratio - _shownRatio) >= RingStep))
        {
            _shownRatio = ratio;
            view.TimerFill.Value = ratio;
            view.TimerFill.Color = BonusTimerHue.At(ratio);
        }
        // Rounded up, so 0.2 seconds left still reads 1 and 0 appears only when nothing is left.
        var seconds = (int)MathF.Ceiling(_timer.Remaining);
        if (seconds == _lastSeconds)
            return;
        // Pulses on 10 down to 1 and only when the number falls, so neither the end nor added time
        // sets it off.
        if (seconds is > 0 and <= URGENT_THRESHOLD_SECONDS && seconds < _lastSeconds)
            Pulse();
        _lastSeconds = seconds;
        view.TimerText.SetTextRtl(Number(seconds));
    }

    void Pulse()
    {
        _pulse?.Kill(complete: true);
        _pulse = view.TimerText.Transform.PunchScale(TIMER_PULSE_SCALE, TIMER_PULSE_DURATION, vibrato: 1, elasticity: 0.5f);
    }

    void ShowCopies() => view.ProgressText.SetTextRtl($"{Number(_found)}/{Number(_round.Target)}");

    void ShowCoins() => view.CoinText.SetTextRtl(Number(_coins));

    /// <summary>
    /// Without a target the bar is full. The cast comes before the division, so 3 of 8 gives 0.375
    /// and not 0.
    /// </summary>
    float FoundShare() => _round.Target > 0 ? (float)_found / _round.Target : 1;

    static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);
}
