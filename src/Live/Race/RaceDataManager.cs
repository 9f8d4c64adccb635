using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.Race;

/// <summary>Keeps the running race, the wins of the last days and the last results; each language has its own.</summary>
public sealed class RaceDataManager : EventRecords<RacePeriodData>
{
    const string ACTIVE_KEY = "active";
    const string LAST_AUTO_OPEN_KEY = "autoOpenedAt";
    const string HISTORY_KEY = "history";
    const int MaxTrackedRaces = 50;

    [Resolve] readonly PersistentDataManager _store = null!;

    ActiveRaceData? _active;
    string? _activeIn;

    /// <summary>The race that runs, or whose result the player has not taken in yet.</summary>
    public ActiveRaceData? ActiveRace
    {
        get
        {
            if (_activeIn == CurrentDomain)
                return _active;
            var stored = _store.Get<ActiveRaceData>(ACTIVE_KEY, CurrentDomain, null);
            // One without a name stands for none.
            (_active, _activeIn) = (stored is { RaceId.Length: > 0 } ? stored : null, CurrentDomain);
            return _active;
        }
        set
        {
            (_active, _activeIn) = (value, CurrentDomain);
            SaveActive();
        }
    }

    /// <summary>When the invitation was open last; 0 for never.</summary>
    public long LastAutoOpenedEpoch
    {
        get => _store.Get(LAST_AUTO_OPEN_KEY, CurrentDomain, 0L);
        set => _store.Set(LAST_AUTO_OPEN_KEY, CurrentDomain, value);
    }

    protected override string Domain => "Race";

    protected override string RecordsKey => "periods";

    protected override string FormerRecordsKey => "events";

    protected override int MaxEvents => 20;

    // Older versions kept the bare list.
    List<bool> Outcomes => (_store.Get<string>(HISTORY_KEY, CurrentDomain, null) is ['[', ..]
        ? _store.Get<List<bool>>(HISTORY_KEY, CurrentDomain, null)
        : _store.Get<RaceHistoryData>(HISTORY_KEY, CurrentDomain, null)?.Outcomes) ?? [];

    public void SaveActive() => _store.Set(ACTIVE_KEY, CurrentDomain, _active);

    public void AddWin(string periodKey) => Change(periodKey, static day => day.Wins++);

    public void ClaimStage(string periodKey, int stageIndex) => Change(periodKey, day => day.ClaimedMask |= 1 << stageIndex);

    public void ResetPeriod(string periodKey) => Change(periodKey, static day => (day.Wins, day.ClaimedMask) = (0, 0));

    public void AppendOutcome(bool won) =>
        _store.Set(HISTORY_KEY, CurrentDomain, new RaceHistoryData { Outcomes = [.. Outcomes.TakeLast(MaxTrackedRaces - 1), won] });

    public void ClearHistory() => _store.Delete(HISTORY_KEY, CurrentDomain);

    /// <summary>How many percent of the last races were won, and how many races that says something of.</summary>
    public (float WinRate, int Count) GetRecentWinRate(int window)
    {
        bool[] recent = [.. Outcomes.TakeLast(window)];
        return recent.Length == 0 ? (0, 0) : (recent.Count(static won => won) * 100f / recent.Length, recent.Length);
    }
}
