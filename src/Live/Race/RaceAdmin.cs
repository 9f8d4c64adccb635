/*
 * Shows testers the state of the race and offers commands that change it. The values are worked
 * out anew at each read, mostly by RaceController from the saved race. The commands edit that race
 * or the day's data through RaceDataManager, or call the controller, and most then ask for a
 * refresh so that the menu follows. A change made directly to the active race needs SaveActive,
 * while the settings write straight into the shared RaceConfig.
 */
using System.Globalization;
using System.Linq;
using System.Text;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Texts;

namespace Velk.Race;

/// <summary>Lets testers see how a race stands, and steer it.</summary>
public sealed class RaceAdmin
{
    const string ROOT = "Race/";
    const string CFG = "Race/Config/";
    const string None = "—";

    [Resolve] readonly RaceController _race = null!;
    [Resolve] readonly RaceScheduler _scheduler = null!;
    [Resolve] readonly RaceDataManager _data = null!;
    [Resolve] readonly RaceConfig _config = null!;
    [Resolve] readonly RaceProvider _provider = null!;
    [Resolve] readonly GrantLedger _ledger = null!;

    [AdminValue(ROOT + "Enabled")]
    public bool IsEnabled => _race.IsEnabled;

    [AdminValue(ROOT + "Scheduler Active")]
    public bool IsSchedulerActive => _race.IsRaceDay;

    [AdminValue(ROOT + "Period Key")]
    public string PeriodKey => _scheduler.GetPeriodKey(DateExtension.Now);

    [AdminValue(ROOT + "Time Remaining")]
    public string TimeRemaining => TimerText.FormatExact(_race.TimeRemaining);

    [AdminValue(ROOT + "Has Active Race")]
    public bool HasActiveRace => _race.HasActiveRace;

    [AdminValue(ROOT + "Button State")]
    public string ButtonState => _race.Snapshot().ButtonState.ToString();

    /// <summary>
    /// Reading is not passive: while nobody has won, ResolveRace lets the provider adjust the other
    /// boats to the player's lead or lag.
    /// </summary>
    [AdminValue(ROOT + "Result State")]
    public string ResultState => HasActiveRace ? _race.ResolveRace().State.ToString() : None;

    /// <summary>
    /// The player counts as one more boat, so four others give "2 / 5".
    /// </summary>
    [AdminValue(ROOT + "Player Rank")]
    public string PlayerRank => HasActiveRace ? $"{_race.ResolveRace().PlayerRank} / {_provider.BotCount + 1}" : None;

    [AdminValue(ROOT + "Player Progress")]
    public string PlayerProgress => HasActiveRace
        ? string.Create(CultureInfo.InvariantCulture, $"{_race.PlayerProgress * 100:0}% ({_race.ResolveRace().RemainingLevels} left)")
        : None;

    /// <summary>
    /// The last stage sets the goal: with the default stages, three wins read "3 / 10". Without
    /// stages it is 0.
    /// </summary>
    [AdminValue(ROOT + "Wins / Final Req")]
    public string Wins => $"{_race.Today.Wins} / {_config.Stages.LastOrDefault()?.RequiredItems ?? 0}";

    [AdminValue(ROOT + "Claimed Mask")]
    public string ClaimedMask => "0x" + _race.Today.ClaimedMask.ToString("X", CultureInfo.InvariantCulture);

    [AdminValue(ROOT + "Standings")]
    public string Standings
    {
        get
        {
            if (_race.ActiveRace is not { } race)
                return None;
            // Resolved before the boats are listed, so that all rows share one moment: now while
            // the race goes on, the winner's arrival once it is decided, the deadline if it was
            // cancelled.
            var result = _race.ResolveRace();
            var text = new StringBuilder($"You  rank {result.PlayerRank}  fin {(race.PlayerFinishEpoch > 0 ? Minutes(race.PlayerFinishEpoch) : None)}");
            // A boat's finish may still lie ahead, whereas the player's stays a dash until they
            // arrive.
            foreach (var bot in _provider.GetStandings(result.SampleEpoch))
                text.Append($"\n{_provider.GetBotNick(bot.Index)} Lv{_provider.GetBotDisplayLevel(bot.Index, result.SampleEpoch)} fin {Minutes(bot.FinishEpoch)}");
            return text.ToString();

            // Whole minutes since the start; the division drops the rest, so 119 seconds read
            // "+1m".
            string Minutes(long epoch) => $"+{(epoch - race.StartEpoch) / 60}m";
        }
    }

    [AdminValue(CFG + "Min Level")]
    public int MinLevel
    {
        get => _config.MinLevel;
        set => _config.MinLevel = value;
    }

    [AdminValue(CFG + "Target Levels")]
    public int TargetLevels
    {
        get => _config.TargetLevels;
        // CreateRace copies this into the race's Goal, so a race already begun keeps its length.
        set => _config.TargetLevels = value;
    }

    [AdminValue(CFG + "Grace (min)")]
    public int GracePeriod
    {
        get => _config.GracePeriod;
        set => _config.GracePeriod = value;
    }

    [AdminValue(CFG + "Min Finish (min)")]
    public int MinFinish
    {
        get => _config.MinFinishMinutes;
        set => _config.MinFinishMinutes = value;
    }

    [AdminValue(CFG + "Max Finish (min)")]
    public int MaxFinish
    {
        get => _config.MaxFinishMinutes;
        set => _config.MaxFinishMinutes = value;
    }

    [AdminValue(CFG + "Auto Open")]
    public bool AutoOpen
    {
        get => _config.AutoOpen;
        set => _config.AutoOpen = value;
    }

    [AdminMethod(ROOT + "Start Race Now")]
    public void StartRace()
    {
        // Neither level, day nor time left is checked here, and a race under way is replaced.
        _race.CreateRace();
        _race.RequestRefresh();
    }

    [AdminMethod(ROOT + "Advance 1 Level")]
    public void Advance() => Advance(1);

    [AdminMethod(ROOT + "Advance To Goal")]
    public void AdvanceToGoal() => Advance(_race.ActiveRace?.Goal ?? 0);

    [AdminMethod(ROOT + "Force Player Win")]
    public void ForceWin()
    {
        if (_race.ActiveRace is not { } race)
            return;
        // The earliest possible arrival: the player wins ties, so another boat would have to
        // finish before the start to beat it.
        race.PlayerFinishEpoch = race.StartEpoch;
        // One moment for each level, so that progress and rank, which are read from this track,
        // agree with the finish.
        race.PlayerLevelEpochs = [.. Enumerable.Repeat(race.StartEpoch, race.Goal)];
        _data.SaveActive();
        CreditWin();
    }

    [AdminMethod(ROOT + "Force Player Lose")]
    public void ForceLose()
    {
        if (_race.ActiveRace is not { } race)
            return;
        // Otherwise the player's own arrival could still be found as the winner.
        race.PlayerFinishEpoch = 0;
        // Ages the race by the longest finish time and a minute more: 30 minutes at a multiplier
        // of 1.5 give 2700 + 60 = 2760 seconds.
        race.StartEpoch -= (long)(_config.MaxFinishMinutes * 60 * race.BotFinishMultiplier) + 60;
        _data.SaveActive();
        _race.RequestRefresh();
    }

    [AdminMethod(ROOT + "Re-roll Bots")]
    public void Reroll()
    {
        _provider.Rebuild();
        _race.RequestRefresh();
    }

    [AdminMethod(ROOT + "Add Win")]
    public void AddWin()
    {
        _data.AddWin(PeriodKey);
        _race.RequestRefresh();
    }

    [AdminMethod(ROOT + "Claim All Earned Stages")]
    public void ClaimAll()
    {
        // Ends because each claimed stage drops out of ClaimableStage: three wins with the default
        // stages claim 1, then 0, then meet -1. It marks the stages directly, without the
        // GrantOnce call of RaceController.ClaimStage.
        while (_race.ClaimableStage is >= 0 and var stage)
            _data.ClaimStage(PeriodKey, stage);
        _race.RequestRefresh();
    }

    [AdminMethod(ROOT + "Credit Win If Needed")]
    public void CreditWin()
    {
        // Does nothing unless the race resolves as won and was not counted before, so repeated
        // calls add one win at most.
        _race.CreditWinIfNeeded();
        _race.RequestRefresh();
    }

    [AdminMethod(ROOT + "Auto-Collect Expired")]
    public void AutoCollect() => _race.AutoCollectExpired();

    [AdminMethod(ROOT + "Clear Active Race")]
    public void ClearRace()
    {
        _data.ActiveRace = null;
        _race.RequestRefresh();
    }

    /// <summary>Its gifts can be had once more.</summary>
    [AdminMethod(ROOT + "Reset Current Period")]
    public void ResetPeriod() => Reset(PeriodKey);

    [AdminMethod(ROOT + "Wipe All Race Data")]
    public void WipeAll()
    {
        _data.ActiveRace = null;
        _data.ClearHistory();
        // The keys are copied first, since Reset may change the collection being walked.
        foreach (var key in _data.All.Keys.ToArray())
            Reset(key);
    }

    void Advance(int levels)
    {
        if (_race.ActiveRace is not { } race)
            return;
        // Progress is the current level minus the start level, so lowering the start adds levels
        // without touching the player's real one: at level 42, a start of 40 moved to 39 makes 3
        // done instead of 2.
        race.StartLevel -= levels;
        // Saved here because RecordLevelProgress returns early without server time, after the
        // deadline or once another boat has arrived.
        _data.SaveActive();
        _race.RecordLevelProgress();
        _race.RequestRefresh();
    }

    void Reset(string key)
    {
        // The ledger lets each grant through only once, so clearing the period's claims alone
        // would not bring its gifts back.
        for (var stage = 0; stage < _config.Stages.Length; stage++)
            _ledger.Forget(RacePeriodAdapter.FEATURE_ID, _data.GrantIdOf(key, stage));
        _data.ResetPeriod(key);
        // Zero counts as never opened, which lets the invitation open by itself again.
        _data.LastAutoOpenedEpoch = 0;
        _race.RequestRefresh();
    }
}
