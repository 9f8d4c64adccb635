/*
 * Adds the day and the suns of a daily puzzle to the level report; the day becomes the level
 * number, and the suns are read when the end parameters are asked for.
 */
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Velk.Reports;

namespace Velk.Modes.Daily;

/// <summary>Tells reports which day was played, and for how many suns.</summary>
public sealed class DailyLevelReport : ILevelReport, IInitializable
{
    [Resolve] readonly DailySession _session = null!;
    [Resolve] readonly DailyPuzzleDataManager _data = null!;
    [Resolve] readonly DailySunController _suns = null!;

    /// <summary>
    /// Read once in Initialize, so suns recorded later, at the end of this puzzle, are not in it.
    /// </summary>
    int _totalSun;

    public string Mode => "Daily";

    /// <summary>The day, such as 250314.</summary>
    public int Level => _session.SelectedDate.Year % 100 * 10000 + _session.SelectedDate.Month * 100 + _session.SelectedDate.Day;

    public void Initialize() => _totalSun = _data.GetMonthSunCount(_session.SelectedDate);

    public IEnumerable<EventParam> GetEndParams() => [new("sun_count", _suns.CollectedCount), new("total_sun", _totalSun)];
}
