using System;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Modes.Daily;

/// <summary>Gives a whole month at once, as a redeemed code may. Its gifts count as taken.</summary>
public sealed class DailyProgressGrantService
{
    [Resolve] readonly DailyPuzzleConfig _config = null!;
    [Resolve] readonly DailyPuzzleDataManager _data = null!;
    [Resolve] readonly DailyPuzzleStateService _state = null!;

    public void CompleteMonth(int year, int month, int sunsPerDay)
    {
        _data.SetMonthCompleted(new DateTime(year, month, 1), sunsPerDay, _config.Stages.Length);
        _state.RequestRefresh();
    }
}
