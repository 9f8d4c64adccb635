using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.Items;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Statistics;
using Velk.Board.Session;

namespace Velk.Modes.Daily;

/// <summary>Writes a finished puzzle into its month. The journey does not move on.</summary>
public sealed class DailyLevelCompletionHandler : IInitializable, IDismissible
{
    const string VOYAGE_SOURCE = "daily_level_end";

    [Resolve] readonly DailySession _day = null!;
    [Resolve] readonly DailySunController _suns = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly DailyPuzzleDataManager _data = null!;
    [Resolve] readonly DailyHapticSource _haptic = null!;
    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly ImmediateInventory _earned = null!;

    public void Initialize() => this.FollowEvent<AllWordsFoundEvent>(Complete);

    public void Dismiss() => this.UnfollowEvent<AllWordsFoundEvent>(Complete);

    void Complete()
    {
        var (day, suns) = (_day.SelectedDate, _suns.CollectedCount);
        var before = _data.GetMonthSunCount(day);
        // Safe before anything is shown, and never counted twice.
        PersistentData.SaveTogether(() => Record(day, suns));
        this.SendEvent(new DailyPuzzleSunAddedEvent(day.Year, day.Month, before, _data.GetMonthSunCount(day)));
        this.SendEvent(new DailyPuzzleLevelCompleteEvent(day, suns));
        _haptic.PlayLevelComplete();
    }

    void Record(DateTime day, int suns)
    {
        _data.AddSun(day, suns);
        _stats.Record("daily_level", 1);
        if (suns > 0)
            _stats.Record("daily_sun", suns);
        var level = (DailyLevelData)_session.Level;
        _data.RecordCompletion(day, level.Quote, level.CategoryName);
        _earned.Add<VoyageInventoryItem>(_session.FoundWordsCount, VOYAGE_SOURCE);
        // The first to follow still see the words of this puzzle; the others go on after all this.
        this.PlayStream(new LevelCompletedStream());
        _session.Discard();
    }
}
