/*
 * Carries the wheel through its life: waiting for the first opening, running, and giving way to
 * the next. Initialize follows the countdown and lets BootstrapAndEvaluate disable the wheel,
 * start one or read the stored one; later, timer ticks and the release of the last holder go
 * through TryReinit. StartNewWheel writes the records, and ReadWheel rebuilds slices, rounds and
 * rewards from them. UpdateActiveState then derives the state, and ChangeState announces it.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Quassel.Core;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Statistics;
using Velk.Economy.Buttons;

namespace Velk.FortuneWheel;

/// <summary>
/// Knows how the wheel stands: whether it is there, what lies on its slices, how many spins are left and when the next one comes.
/// Stored are only the two texts of a wheel and how many rounds are over; everything else follows from them.
/// </summary>
public sealed partial class StateManager
    : Golden.IState, IIAPButtonConfig, IInitializable, IDismissible, IState, Standard.IState, IRewardedButtonConfig
{
    public const string Domain = "FortuneWheel";

    /// <summary>
    /// Not among PeriodKeys: the first wait is served once and must outlast each new wheel and
    /// Disable.
    /// </summary>
    const string FirstOpenPeriodKey = "first_open_period";
    const string ResetPeriodKey = "reset_period";
    const string ShowPeriodKey = "show_period";
    const string FreePeriodKey = "free_period";
    const string RoundCountKey = "current_round_count";
    const string RoundIndexKey = "current_round_index";
    const string InitialItemsKey = "current_initial_items";
    const string SequenceKey = "current_sequence";
    const string ShowCountKey = "current_show_count";
    const string FreeSpinCountKey = "current_free_spin_count";
    const string GoldenItemsKey = "current_golden_items";

    /// <summary>What a new wheel begins without.</summary>
    static readonly string[] PeriodKeys =
    [
        ResetPeriodKey, ShowPeriodKey, FreePeriodKey, RoundCountKey, RoundIndexKey, InitialItemsKey, SequenceKey, ShowCountKey,
        GoldenItemsKey, FreeSpinCountKey,
    ];

    /// <summary>Who is in the middle of something that a new wheel would spoil.</summary>
    readonly HashSet<object> _holders = [];
    readonly List<ItemData> _standardRealizedRewards = [];

    [Resolve] readonly Config _config = null!;
    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly IAPConfigProvider _catalogue = null!;
    [Resolve] readonly TestController _test = null!;

    StateType _state;
    bool _isInitialized;
    PCGRandom? _random;
    ItemData[] _standardWheelActiveRewards = [];
    RoundInfo[] _standardWheelRoundInfos = [];
    FortuneWheelCountdownTimer? _activeTimer;

    public void Initialize()
    {
        this.FollowTimer<FortuneWheelCountdownTimer>(OnTimerTick);
        BootstrapAndEvaluate();
    }

    public void Dismiss() => this.UnfollowTimer<FortuneWheelCountdownTimer>(OnTimerTick);

    public StateType GetState() => _state;

    public PeriodConfig GetResetPeriod() => _config.ResetPeriod;

    public void RecheckFirstOpenGate()
    {
        if (!_isInitialized)
            BootstrapAndEvaluate();
        else
            UpdateActiveState();
    }

    /// <summary>While somebody spins or watches a video for it, the next wheel waits.</summary>
    public void HoldPeriod(object holder) => _holders.Add(holder);

    public void ReleasePeriod(object holder)
    {
        if (_holders.Remove(holder) && _holders.Count == 0 && _isInitialized)
            TryReinit();
    }

    /// <summary>Looks whether the wheel is there, and begins a new one if the last is over.</summary>
    internal void BootstrapAndEvaluate()
    {
        // Must come before IsThere: a period that is not stored counts as ended, and the first
        // wait would be skipped.
        StartFirstOpenPeriodLegacyAware();
        EnsureTimer();
        if (!IsThere)
        {
            Disable();
            return;
        }
        _isInitialized = true;
        // With no reset period stored, as on the first opening or after Disable, the period counts
        // as ended and a new wheel begins unless somebody holds it.
        if (CheckPeriodEnd(ResetPeriodKey) && _holders.Count == 0)
            StartNewWheel();
        else
            ReadWheel();
        UpdateActiveState();
    }

    /// <summary>For testers: everything begins anew, as for a player who has never seen the wheel.</summary>
    internal void ResetForTesting()
    {
        PersistentData.DeleteDomain(Domain);
        this.StopTimer<FortuneWheelCountdownTimer>();
        _activeTimer = null;
        _isInitialized = false;
        ResetRecords();
        _state = StateType.Unknown;
        BootstrapAndEvaluate();
    }

    bool IsThere => _config.IsActive && CheckPeriodEnd(FirstOpenPeriodKey);

    void OnTimerTick(FortuneWheelCountdownTimer timer)
    {
        var isOver = timer.TimeLeftExact <= TimeSpan.Zero;
        // EnsureTimer does nothing while a timer is set, so the finished one is let go before a
        // new one is asked for.
        if (isOver)
            _activeTimer = null;
        TryReinit();
        if (isOver)
            EnsureTimer();
    }

    void TryReinit()
    {
        if (!IsThere)
        {
            if (_isInitialized)
                Disable();
            return;
        }
        if (_holders.Count > 0 || !CheckPeriodEnd(ResetPeriodKey))
            return;
        _isInitialized = true;
        // Visits are counted from the next one: a free period of one Menu visit, begun at count 7,
        // gets id 8 and ends at 9.
        StartNewWheel(isDuringVisit: true);
        // Forced because a new wheel may stand as the old one did, and listeners must still hear
        // of it.
        UpdateActiveState(forced: true);
    }

    void Disable()
    {
        _isInitialized = false;
        ResetRecords();
        ChangeState(StateType.Disabled);
    }

    void StartNewWheel(bool isDuringVisit = false)
    {
        // Half a new wheel would be none.
        PersistentData.SaveTogether(() =>
        {
            ResetRecords();
            StartNewResetPeriod(isDuringVisit);
            SetNewSequence();
        });
        ReadWheel();
        this.SendEvent(new PeriodResetEvent());
    }

    void ReadWheel()
    {
        var items = Stored(InitialItemsKey, "");
        // Seeded by the text before parsing, because unknown letters become drawn coins that must
        // be the same at each read.
        _random = new PCGRandom(LegacyHash(items));
        _standardWheelActiveRewards = ParseInitialItems(items);
        // Rounds past the last slice go, so SliceIndex can index the slices from here on; the
        // stored round index counts only the rounds kept.
        _standardWheelRoundInfos = Array.FindAll(ParseSequence(Stored(SequenceKey, "")), round => round.SliceIndex < _standardWheelActiveRewards.Length);
        // Works on a copy: playing all rounds ahead would otherwise leave the live slices in their
        // final form.
        FillGiftBoxes(_standardWheelRoundInfos, [.. _standardWheelActiveRewards]);
        _standardRealizedRewards.Clear();
        for (var i = 0; i < Math.Min(RoundIndex, _standardWheelRoundInfos.Length); i++)
            Realize(_standardWheelRoundInfos[i]);
    }

    void ResetRecords()
    {
        foreach (var key in PeriodKeys)
            PersistentData.Delete(key, Domain);
        _random = null;
        (_standardWheelActiveRewards, _standardWheelRoundInfos) = ([], []);
        _standardRealizedRewards.Clear();
    }

    void UpdateActiveState(bool forced = false)
    {
        // A golden landing does not raise the watched count, so a wheel with 1 free spin still has
        // it after such a landing.
        var state = GetWatchedCount() < GetFreeSpinCount() && GetActualRemainingSpinCount() > 0 ? StateType.AvailableWithFreeSpin
            : GetActualRemainingSpinCount() > 0 ? StateType.Available
            : StateType.Completed;
        ChangeState(state, forced);
    }

    void ChangeState(StateType state, bool forced = false)
    {
        if (state == _state && !forced)
            return;
        // Set before the event, so that a listener asking GetState gets the new state.
        _state = state;
        this.SendEvent(new StateChangedEvent(state));
    }

    /// <summary>
    /// A stored null, as the end of onboarding leaves behind, reads as the fallback.
    /// </summary>
    static T Stored<T>(string key, T otherwise) => PersistentData.Get(key, otherwise, Domain) ?? otherwise;

    static void Store(string key, object? value) => PersistentData.Set(key, value, Domain);
}
