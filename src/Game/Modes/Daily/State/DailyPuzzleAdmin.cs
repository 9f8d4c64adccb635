/*
 * Offers the records of the daily puzzle as admin values and methods. The values are read anew
 * from the data manager or the state service at each access. The methods change the records first
 * and then call Refresh, so that whatever follows the state, such as the menu's button, shows the
 * change.
 */
using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;

namespace Velk.Modes.Daily;

/// <summary>Lets testers look at the daily puzzle's records and change them.</summary>
public sealed class DailyPuzzleAdmin
{
    const string ROOT = "DailyPuzzle/";
    const string DUMMY_QUOTE = "[Admin Debug] Bu admin tarafından oluşturulmuş örnek bir alıntıdır.";

    [Resolve] readonly DailyPuzzleDataManager _data = null!;
    [Resolve] readonly DailyPuzzleStateService _state = null!;
    [Resolve] readonly GrantLedger _ledger = null!;

    [AdminValue(ROOT + "Today Suns")]
    public int TodaySuns => _data.GetDayData(DateExtension.Today).SunsEarned;

    [AdminValue(ROOT + "Today Unlocked")]
    public bool TodayUnlocked => _data.GetDayData(DateExtension.Today).Unlocked;

    [AdminValue(ROOT + "Month Suns")]
    public int MonthSuns => _data.GetMonthSunCount(DateExtension.Today);

    [AdminValue(ROOT + "Claimed Mask")]
    public string ClaimedMask => "0x" + _data.GetClaimedMask(DateExtension.Today).ToString("X", CultureInfo.InvariantCulture);

    [AdminValue(ROOT + "Gate Open")]
    public bool GateOpen => _state.PassesGates;

    [AdminValue(ROOT + "Last Quote")]
    public string LastQuote => _data.TryGetLastQuote(out var last) ? last.Quote : "(none)";

    /// <summary>
    /// Tells a missing saying from one that was stored without an author.
    /// </summary>
    [AdminValue(ROOT + "Last Author")]
    public string LastAuthor => !_data.TryGetLastQuote(out var last) ? "(none)" : last.Author == "" ? "(empty)" : last.Author;

    [AdminValue(ROOT + "Last Real Date")]
    public string LastRealDate =>
        _data.TryGetLastQuote(out var last) ? last.RealDate.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture) : "(none)";

    [AdminValue(ROOT + "Is Real Date Today")]
    public bool IsRealDateTodayValue => _data.IsRealDateToday;

    [AdminMethod(ROOT + "Unlock Today")]
    public void UnlockToday()
    {
        _data.UnlockDay(DateExtension.Today);
        Refresh();
    }

    [AdminMethod(ROOT + "Add 1 Sun")]
    public void Add1Sun()
    {
        _data.AddSun(DateExtension.Today, 1);
        Refresh();
    }

    [AdminMethod(ROOT + "Simulate Completion (6 Suns + Quote)")]
    public void SimulateCompletion()
    {
        // Six suns are stored as state 7; a day that already has more keeps them.
        _data.AddSun(DateExtension.Today, 6);
        _data.RecordCompletion(DateExtension.Today, DUMMY_QUOTE, "Admin Test");
        Refresh();
    }

    [AdminMethod(ROOT + "Reset Today")]
    public void ResetToday()
    {
        // The day's record goes back to closed, yet IsDayUnlocked still lets today through by its
        // date.
        _data.ResetDay(DateExtension.Today);
        Refresh();
    }

    [AdminMethod(ROOT + "Clear Last Quote")]
    public void ClearLastQuoteAction()
    {
        _data.ClearLastQuote();
        Refresh();
    }

    [AdminMethod(ROOT + "Set Last Real Date = Yesterday")]
    public void SetLastRealDateYesterday()
    {
        // Only the day of finishing moves, so IsRealDateToday turns false while the saying and its
        // puzzle's date remain.
        _data.OverrideLastRealDate(DateExtension.Today.PreviousDay());
        Refresh();
    }

    /// <summary>Every gift can be had once more.</summary>
    [AdminMethod(ROOT + "Wipe All Data")]
    public void WipeAll()
    {
        // Clears the months and the saying of the current language, and the shared mark that the
        // calendar was entered. The ledger keeps its entries apart from these records and has to
        // be told separately.
        _data.WipeAll();
        _ledger.Forget(DailyPuzzlePeriodAdapter.FEATURE_ID);
        Refresh();
    }

    [AdminMethod(ROOT + "Refresh")]
    public void Refresh() => _state.RequestRefresh();
}
