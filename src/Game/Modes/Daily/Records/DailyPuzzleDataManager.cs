/*
 * Holds the records of the current language in memory and writes them to the persistent store.
 * Readers go through MonthOf, which decodes the text of a month, and changes to a month go through
 * SetMonth, which stores it and saves. Initialize must run before the records are read, and a
 * change of language loads the other set in place of the current one. Whether the calendar was
 * ever entered is kept apart, in a domain that the languages share.
 */
using System;
using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.Modes.Daily;

/// <summary>Whether a day was opened, and how many suns it gave.</summary>
public readonly record struct DailyPuzzleDayData(bool Unlocked, int SunsEarned);

/// <summary>A finished saying, the day it belongs to and the day on which it was finished.</summary>
public readonly record struct QuoteRecord(string Quote, string Author, DateTime PuzzleDate, DateTime RealDate);

/// <summary>The player's months of the daily puzzle. Each language has a calendar of its own; every change is saved at once.</summary>
public sealed class DailyPuzzleDataManager : IInitializable, IDismissible
{
    const string KEY = "Data";
    const string ENTERED_KEY = "EnteredOnce";
    const string DOMAIN_BASE = "DailyPuzzle";
    /// <summary>
    /// Year first and with leading zeros, so that the ordinal comparison in
    /// DailyPuzzleDataCombinator finds the later date.
    /// </summary>
    const string DATE_FORMAT = "yyyy-MM-dd";

    [Resolve] readonly PersistentDataManager _persistentData = null!;
    [Resolve(false)] readonly ILanguageService? _languageService;
    DailyPuzzleData _data = new();

    public string LevelDataKey => _languageService.LevelFolder();

    /// <summary>
    /// An empty or unreadable date parses to DateTime.MinValue and so does not count as today.
    /// </summary>
    public bool IsRealDateToday => ParseDate(_data.LastRealDate) == DateExtension.Today;

    /// <summary>Whether the player knows the calendar.</summary>
    public bool HasEnteredBefore => _persistentData.Get(ENTERED_KEY, DOMAIN_BASE, false) || _data.M.Count > 0;

    string DomainKey => $"{DOMAIN_BASE}_{LevelDataKey}";

    public void Initialize()
    {
        Load();
        this.FollowEvent<LanguageChangedEvent>(Load);
        this.FollowEvent<DailyPuzzleOpenCommand>(MarkEntered);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<LanguageChangedEvent>(Load);
        this.UnfollowEvent<DailyPuzzleOpenCommand>(MarkEntered);
    }

    public int GetMonthSunCount(DateTime date) => MonthOf(date).SunCount;

    public int GetClaimedMask(DateTime date) => MonthOf(date).ClaimedMask;

    public DailyPuzzleDayData GetDayData(DateTime date)
    {
        // State 0 is a closed day, 1 an open one without suns, and 4 an open one with three suns.
        var state = MonthOf(date).DayState(date.Day);
        return new DailyPuzzleDayData(state > 0, Math.Max(0, state - 1));
    }

    /// <summary>Today is open to everyone, an earlier day once it was begun or unlocked.</summary>
    public bool IsDayUnlocked(DateTime date) => date.Date == DateExtension.Today || GetDayData(date).Unlocked;

    public void UnlockDay(DateTime date) => RaiseDay(date, 1);

    /// <summary>Notes the suns of a day; fewer than before change nothing.</summary>
    public void AddSun(DateTime date, int sunCount) => RaiseDay(date, sunCount + 1);

    /// <summary>
    /// The mask is stored as one hexadecimal digit, so the index must be 0 to 3; a higher one would
    /// shift the days. With mask 1, claiming stage 2 gives 1 | 4 = 5.
    /// </summary>
    public void ClaimReward(DateTime month, int stageIndex) =>
        SetMonth(month, MonthOf(month).WithMask(GetClaimedMask(month) | (1 << stageIndex)));

    /// <summary>
    /// Raises days but lowers none: with six suns per day, a day of state 3 becomes 7 and one of
    /// state 8 stays.
    /// </summary>
    public void SetMonthCompleted(DateTime month, int sunsPerDay, int stageCount) =>
        SetMonth(month, MonthOf(month).Completed(sunsPerDay, stageCount));

    public void RecordCompletion(DateTime puzzleDate, string? quote, string? author)
    {
        // A puzzle without a saying leaves the previous one in place.
        if (string.IsNullOrEmpty(quote))
            return;
        _data.LastPuzzleDate = Write(puzzleDate);
        _data.LastRealDate = Write(DateExtension.Today);
        _data.LastQuote = quote;
        _data.LastAuthor = author ?? "";
        Save();
    }

    public bool TryGetLastQuote(out QuoteRecord record)
    {
        // The record is filled in even when there is no saying, so callers must heed the result.
        record = new QuoteRecord(_data.LastQuote, _data.LastAuthor, ParseDate(_data.LastPuzzleDate), ParseDate(_data.LastRealDate));
        return _data.LastQuote != "";
    }

    /// <summary>
    /// Sets the day directly, since RaiseDay cannot lower a state. The gifts taken in that month
    /// stay taken.
    /// </summary>
    public void ResetDay(DateTime date) => SetMonth(date, MonthOf(date).WithDay(date.Day, 0));

    public void ClearLastQuote()
    {
        _data.LastPuzzleDate = _data.LastRealDate = _data.LastQuote = _data.LastAuthor = "";
        Save();
    }

    public void OverrideLastRealDate(DateTime date)
    {
        _data.LastRealDate = Write(date);
        Save();
    }

    public void WipeAll()
    {
        _data = new DailyPuzzleData();
        _persistentData.Delete(ENTERED_KEY, DOMAIN_BASE);
        Save();
    }

    void MarkEntered()
    {
        if (!_persistentData.Get(ENTERED_KEY, DOMAIN_BASE, false))
            _persistentData.Set(ENTERED_KEY, DOMAIN_BASE, true);
    }

    /// <summary>
    /// A month without a record reads as all zeros and is not stored until something changes in it.
    /// </summary>
    DailyMonth MonthOf(DateTime date) =>
        _data.M.TryGetValue(DailyMonth.KeyOf(date), out var text) && text.Length > 0 ? new DailyMonth(text) : DailyMonth.Empty(date);

    void SetMonth(DateTime date, DailyMonth month)
    {
        _data.M[DailyMonth.KeyOf(date)] = month.Text;
        Save();
    }

    void RaiseDay(DateTime date, int state)
    {
        // States only grow here. A day with three suns has state 4, so noting two suns, state 3,
        // neither changes nor saves it.
        var month = MonthOf(date);
        if (state > month.DayState(date.Day))
            SetMonth(date, month.WithDay(date.Day, state));
    }

    void Load()
    {
        // Stored data may lack the dictionary, which the other methods use without a check.
        _data = _persistentData.Get(KEY, DomainKey, new DailyPuzzleData()) ?? new();
        _data.M ??= [];
    }

    void Save() => _persistentData.Set(KEY, DomainKey, _data);

    static string Write(DateTime date) => date.ToString(DATE_FORMAT, CultureInfo.InvariantCulture);

    static DateTime ParseDate(string text) =>
        DateTime.TryParseExact(text, DATE_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : DateTime.MinValue;
}
