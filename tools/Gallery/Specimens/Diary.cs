/*
 * Fills a daily puzzle store with made-up suns and draws from it two calendars, next to quotes and
 * foot cards. Build adds the suns of both months before Show reads them, because the calendar and
 * the progress bar take their state from the same data. Four columns of 375 make up the width,
 * with middles at -562.5, -187.5, 187.5 and 562.5.
 */
using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Modes.Daily;

namespace Velk.Gallery.Specimens;

/// <summary>The calendar of the daily puzzle: a month under way, and one that is complete in six weeks; and two sayings.</summary>
sealed class Diary : Specimen
{
    /// <summary>
    /// A fixed day instead of the clock, so that the calendars look the same whenever they are
    /// drawn.
    /// </summary>
    static readonly DateTime Today = new(2026, 6, 17);
    static readonly int[] Stages = [10, 30, 60, 120];
    /// <summary>
    /// One number for each day from the 1st of June. The fifteen entries end two days before Today
    /// and add up to 37.
    /// </summary>
    static readonly int[] Suns = [4, 5, 0, 3, 5, 2, 0, 4, 5, 1, 0, 0, 5, 0, 3];

    public override Vector2 Size => new(1500, 667);

    public override void Build(Ui ui)
    {
        ui.Place(Sceneries.Harbour);
        var data = new DailyPuzzleDataManager().WithServices(new PersistentDataManager());
        // Four suns on each of 31 days make 124, enough for the last stage of 120.
        for (var day = 1; day <= 31; day++)
            data.AddSun(new DateTime(2026, 5, day), 4);
        for (var day = 0; day < Suns.Length; day++)
            data.AddSun(new DateTime(2026, 6, day + 1), Suns[day]);

        Show(ui, data, new DateTime(2026, 6, 1), Today.Day, -562.5f);
        Show(ui, data, new DateTime(2026, 5, 1), 1, -187.5f);
        // Where the longest fits, all do.
        var sayings = DailyLevelDataParser.Parse(Resources.Text($"DailyLevelData/{OneLanguage.Folder}/june_0")!).OrderBy(static day => day.Quote!.Length).ToList();
        Say(ui, QuoteTemplates.InMenu, sayings[sayings.Count / 2], 187.5f, 203);
        Say(ui, QuoteTemplates.InMenu, sayings[^1], 187.5f, -30);
        Say(ui, QuoteTemplates.AtEnd, sayings[^1], 562.5f, 249);
        ui.FootCard(Icons.Quote, "Daily").At(502, -140).ShowNote(TimerText.Format(new TimeSpan(7, 12, 0)));
        ui.FootCard(Icons.Quote, "Daily").At(623, -140).ShowNote("Collect", isClaim: true);
        AddWideCard(ui, -214, TimerText.Format(new TimeSpan(7, 12, 0)), isClaim: false);
        AddWideCard(ui, -288, "Collect", isClaim: true);
    }

    static void AddWideCard(Ui ui, float y, string note, bool isClaim)
    {
        var card = ui.FootCard(Icons.Quote, "Daily puzzle").At(562.5f, y);
        card.IsWide = true;
        card.ShowNote(note, isClaim);
        // The badge marks a new puzzle, so the card with something to claim gets an empty text
        // instead.
        card.ShowBadge(isClaim ? "" : Localization.GetText("NewText"));
    }

    static void Show(Ui ui, DailyPuzzleDataManager data, DateTime month, int day, float x)
    {
        var view = DailyPuzzleTemplates.Calendar.Instantiate(ui.Parent);
        view.Transform.Pin(new(0.5f), new(x, 0), new(375, 667));
        view.ShowPlace(Sceneries.Harbour);
        view.TitleText.Label.SetLocalized("DailyPuzzleText");
        view.CalendarView.SetMonth(month, data, Today, Speech.Language);
        view.CalendarView.SetSelectedDay(day);
        view.ProgressBar.Setup(Stages);
        var suns = data.GetMonthSunCount(month);
        // Stages count as claimed only when passed by more than 10 suns, which leaves a reached
        // one open in each month. With 37 suns, 10 is claimed but 30 is not, as 30 < 27 is false;
        // with 124, all but 120 are claimed.
        view.ProgressBar.SetProgress(suns, Stages, [.. Stages.Select(stage => stage < suns - 10)]);
        // Only the completed month, May, offers its reward.
        view.ClaimButton.Object.Active = month.Month == 5;
        view.ClaimButton.Get<Caption>()!.Label.SetLocalized("ClaimText");
        view.PlayButton.Get<Caption>()!.Label.SetLocalized("PlayText");
    }

    static void Say(Ui ui, Template<QuoteView> template, DailyLevelData saying, float x, float y)
    {
        var view = template.Instantiate(ui.Parent);
        view.At(x, y);
        view.Show(new QuoteRecord(saying.Quote!, saying.CategoryName!, Today, Today));
    }
}
