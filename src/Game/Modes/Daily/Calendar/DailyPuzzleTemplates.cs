/*
 * Builds the calendar page from back to front: cover, diary and postcard first, then title, month,
 * bar and buttons. AddMonth makes all the day cards once; the month view later shows, hides and
 * places them through PlaceOf, which turns an index and a number of weeks into a rectangle. Places
 * given with Corner.Top count from the top of the page, downwards as negative numbers.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Bars;
using Tervin.Trellan.Look;

namespace Velk.Modes.Daily;

/// <summary>How the calendar looks: a page of a diary in a stitched leather cover.</summary>
public static class DailyPuzzleTemplates
{
    const float PageWidth = 319;
    const float PageHeight = 535;
    const float DayWidth = 36;
    /// <summary>
    /// 291 / 7 is about 41.6, which leaves some 5.6 between cards 36 wide.
    /// </summary>
    const float DayPitch = (PageWidth - 28) / DailyPuzzleCalendarView.DaysAWeek;

    /// <summary>Between the days and the top of the page. Five or six weeks share the same height, so that nothing below ever moves.</summary>
    const float DaysTop = 190;
    /// <summary>
    /// A row is 40 high with five weeks and about 33.3 with six.
    /// </summary>
    const float DaysHeight = 200;

    public static readonly Template<DailyPuzzleView> Calendar = new("DailyPuzzle", static (view, ui) =>
    {
        view.Transform.Fill();
        view.Page = ui.PopupPage(PageWidth, PageHeight);
        var page = view.Page.Content;
        page.Form(Color.Hex("5F3721"), PageWidth + 14, PageHeight + 20, 34).At(0, -8).Shadow = Measures.ShadowOf(2, 8);
        var book = page.Add<Picture>("Book").At(0, -21);
        book.Transform.SizeDelta = new Vector2(333, 591);
        book.Source = Resources.Load<VectorPicture>("pictures/daily/diary");

        var postcard = page.Inside("Postcard");
        postcard.Parent.Transform.Pin(new Vector2(0.5f, 1), new Vector2(0, -54), default);
        // Lower than on other popups, so that six weeks find room.
        view.ShowPlace = scenery => postcard.Postcard(scenery, height: 90, cut: 9);
        view.TitleText = page.NamePlate("", 212, 42).At(Corner.Top, 0, -98);
        view.CloseButton = page.CloseButton();
        view.CalendarView = AddMonth(page);
        view.ProgressBar = page.StagedBar(279.5f, Icons.Sun).At(Corner.Top, -3.75f, -418);
        view.PlayButton = page.PrimaryButton("", width: 216, height: 54, textSize: 23).At(Corner.Top, 0, -490);
        // Has the place and size of the play button, so only one of the two may be active at a
        // time.
        view.ClaimButton = page.Button("", Hue.Fern, width: 216, height: 54, textSize: 23).At(Corner.Top, 0, -490);
        // A child of the play button, so it vanishes with it when a gift is to be claimed.
        var video = page.In(view.PlayButton).RoundButton(Icons.Video, 32, 23).At(102.5f, 24);
        // Whoever presses it means the button that it marks.
        video.Enabled = false;
        view.AdsBadge = video.Object;
    });

    static DailyPuzzleCalendarView AddMonth(Ui page)
    {
        var month = page.Add<DailyPuzzleCalendarView>("Month");
        // Filling the page lets the parts of the month use the same distances from the top as the
        // rest.
        month.Transform.Fill();
        var ui = page.In(month);
        month.MonthTitle = ui.Text("", Lettering.Button with { Color = Palette.Ink }).At(Corner.Top, 0, -146);
        month.PreviousMonthButton = ui.RoundButton(Icons.ArrowLeft, 32, 17).At(Corner.Top, -125.5f, -145);
        month.NextMonthButton = ui.RoundButton(Icons.ArrowRight, 32, 17).At(Corner.Top, 125.5f, -145);
        for (var i = 0; i < DailyPuzzleCalendarView.DaysAWeek; i++)
            month.WeekdayLabels.Add(ui.Text("", Lettering.Note with { Color = Palette.SoftInk }).At(Corner.Top, ColumnOf(i), -176));
        // 42 cards cover the longest case: 31 days after 6 empty cells need 37, more than five
        // weeks hold.
        for (var i = 0; i < DailyPuzzleCalendarView.DaysAWeek * DailyPuzzleCalendarView.Weeks; i++)
            month.DayCards.Add(AddDay(ui));
        month.SelectedDayIndicator = AddIndicator(ui);
        // Index 8 with five weeks is row 1, column 1: the size is 36 by 35.5 and the centre lies
        // at about -83.1, -247.75. Half the size is taken off because Rect wants its corner, while
        // the calendar reads the centre back.
        month.PlaceOf = static (index, weeks) =>
        {
            var height = DaysHeight / weeks;
            var row = index / DailyPuzzleCalendarView.DaysAWeek;
            var size = new Vector2(DayWidth, height - (weeks < DailyPuzzleCalendarView.Weeks ? 4.5f : 3.5f));
            return new Rect(new Vector2(ColumnOf(index % DailyPuzzleCalendarView.DaysAWeek), -DaysTop - height * row - size.Y / 2) - size / 2, size);
        };
        return month;
    }

    /// <summary>
    /// Columns are counted from the middle one: day 3 gives 0, day 0 about -124.7 and day 6 the
    /// same to the right.
    /// </summary>
    static float ColumnOf(int day) => DayPitch * (day + 0.5f - DailyPuzzleCalendarView.DaysAWeek / 2f);

    static DailyPuzzleDayCardView AddDay(Ui ui)
    {
        var day = ui.Add<DailyPuzzleDayCardView>("Day").At(Corner.Top);
        ui = ui.In(day);
        // The order of the children matters: SetSelectedDay puts the indicator at index 2, which
        // is above background and border and below the number.
        day.Background = ui.Form(Palette.Well, 0, 0, 10);
        day.Background.Transform.Fill();
        day.Border = ui.Form(Color.Clear, 0, 0, 9.25f);
        // The inset is half the stroke of 1.5, and the radius is 10 less that inset, so the line
        // follows the rim of the background.
        day.Border.Transform.Fill(0.75f);
        day.Border.Stroke = new Stroke(Palette.Sand, 1.5f);
        day.DayText = ui.Text("", Lettering.Label);
        // Only a first size; the card sets it anew from its shorter side when it is resized.
        day.CompletedMark = ui.Icon(Icons.Sun, DayWidth);
        day.Add<HitArea>();
        day.Button = day.Add<Button>();
        return day;
    }

    /// <summary>
    /// Three layers, each above the last: edge, rim and face. It fills whichever card it is moved
    /// to, reaching 1 past the sides, 3 below and 2 above.
    /// </summary>
    static Transform AddIndicator(Ui ui)
    {
        var edge = ui.Form(Hue.Lagoon.Edge, 0, 0, 11);
        edge.Shadow = Measures.ShadowOf(2);
        edge.Transform.Fill();
        edge.Transform.OffsetMin = new Vector2(-1, -3);
        edge.Transform.OffsetMax = new Vector2(1, 2);
        ui = ui.In(edge);
        var rim = ui.Form(Hue.Lagoon.Face, 0, 0, 11).Transform.Fill();
        rim.OffsetMin = new Vector2(0, 3);
        var face = ui.Form(Palette.Card, 0, 0, 8.3f).Transform.Fill(2.7f);
        // The bottom inset is the 2.7 of the other sides plus the 3 by which the rim is raised.
        face.OffsetMin = new Vector2(2.7f, 5.7f);
        return edge.Transform;
    }
}
