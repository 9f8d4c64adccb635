using System;
using System.Collections.Generic;
using System.Globalization;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Texts;

namespace Velk.Modes.Daily;

/// <summary>The days of one month in weeks, one of them chosen.</summary>
public sealed class DailyPuzzleCalendarView : Component
{
    public const int DaysAWeek = 7;
    public const int Weeks = 6;

    int _offset;

    /// <summary>A day was tapped.</summary>
    public event Action<int>? OnDaySelected;

    public Button PreviousMonthButton { get; set; } = null!;

    public Button NextMonthButton { get; set; } = null!;

    public Label MonthTitle { get; set; } = null!;

    public List<Label> WeekdayLabels { get; } = [];

    public List<DailyPuzzleDayCardView> DayCards { get; } = [];

    /// <summary>The raised paper below the chosen day.</summary>
    public Transform SelectedDayIndicator { get; set; } = null!;

    /// <summary>Where each card stands and how large it is, when so many weeks share the room.</summary>
    public Func<int, int, Rect> PlaceOf { get; set; } = null!;

    /// <summary>The day with which a week begins where the language is spoken.</summary>
    public static DayOfWeek GetFirstDayOfWeek(Language language) => language switch
    {
        Language.English or Language.Japanese or Language.Thai or Language.Hebrew => DayOfWeek.Sunday,
        Language.Arabic or Language.Persian => DayOfWeek.Saturday,
        _ => DayOfWeek.Monday,
    };

    public void SetMonth(DateTime month, DailyPuzzleDataManager data, DateTime today, Language language)
    {
        var firstDay = GetFirstDayOfWeek(language);
        MonthTitle.SetTextRtl(string.Create(CultureInfo.InvariantCulture, $"{MonthNameOf(month)} {month.Year}"));
        ShowWeekdays(firstDay);

        var days = DateTime.DaysInMonth(month.Year, month.Month);
        _offset = (month.DayOfWeek - firstDay + DaysAWeek) % DaysAWeek;
        var weeks = days + _offset > (Weeks - 1) * DaysAWeek ? Weeks : Weeks - 1;
        for (var i = 0; i < DayCards.Count; i++)
        {
            var day = i - _offset + 1;
            var card = DayCards[i];
            card.Object.Active = day >= 1 && day <= days;
            if (!card.Object.Active)
                continue;
            var place = PlaceOf(i, weeks);
            card.Transform.AnchoredPosition = place.Center;
            card.Transform.SizeDelta = new Vector2(place.Width, place.Height);
            var date = month.AddDays(day - 1);
            card.Setup(day, date <= today, data.GetDayData(date).SunsEarned);
            card.Button.ResetAllListeners();
            card.Button.ButtonClickEvent += () => OnDaySelected?.Invoke(day);
        }
    }

    public void SetSelectedDay(int day)
    {
        var card = DayCards[day + _offset - 1];
        SelectedDayIndicator.Object.SetParent(card.Object, keepPlace: false);
        // Above the hollow, below the number.
        SelectedDayIndicator.Object.SiblingIndex = 2;
    }

    /// <summary>The month's name; its number where the language has none.</summary>
    public static string MonthNameOf(DateTime month)
    {
        var names = Localization.GetText("MonthNames").Split(',');
        return month.Month <= names.Length && names[month.Month - 1] is { Length: > 0 } name
            ? name
            : month.Month.ToString(CultureInfo.InvariantCulture);
    }

    void ShowWeekdays(DayOfWeek firstDay)
    {
        // The names begin with Monday.
        var names = Localization.GetText("DayNamesShort").Split(',');
        for (var i = 0; i < WeekdayLabels.Count; i++)
            WeekdayLabels[i].SetTextRtl(names[((int)firstDay + i + DaysAWeek - 1) % DaysAWeek]);
    }
}
