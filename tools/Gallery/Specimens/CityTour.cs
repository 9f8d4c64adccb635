/*
 * Places five tour windows side by side, one for each city, each at another point of progress.
 * Build picks the numbers; Show turns them into a view, its header, tabs, missions and map. The
 * stage under way (active) and the stage looked at (viewed) are separate, and comparing them
 * decides what counts as claimed or locked.
 */
using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Velk.MissionCenter;

namespace Velk.Gallery.Specimens;

/// <summary>The tour in each of its cities: just begun, with a mission to claim, a later stage looked at, the last stage, and all seen.</summary>
sealed class CityTour : Specimen
{
    static readonly MissionCenterConfig Config = new();
    static readonly MissionCenterContentConfig Content = new();

    public override Vector2 Size => new(1875, 667);

    public override void Build(Ui ui)
    {
        // Each card clips its city, which goes on far beyond a narrow window.
        Show(ui, 0, active: 0, viewed: 0, share: 0.3f, hours: 96, week: "260615");
        Show(ui, 1, active: 2, viewed: 2, share: 0.7f, hours: 52, week: "260622", claimable: 2);
        Show(ui, 2, active: 3, viewed: 4, share: 0.4f, hours: 26, week: "260629");
        Show(ui, 3, active: 4, viewed: 4, share: 0.6f, hours: 24, week: "260706");
        Show(ui, 4, active: 5, viewed: 4, share: 1, hours: 9, week: "260713");
    }

    static void Show(Ui ui, int city, int active, int viewed, float share, int hours, string week, int claimable = -1)
    {
        var frame = ui.Inside("Window");
        // City 2 stands in the middle: city 0 lies at x = -750 and city 4 at 750, so five windows
        // of 375 fill the width of 1875.
        frame.Parent.Transform.Pin(new(0.5f), new((city - 2) * 375, 0), new(375, 667));
        frame.Parent.Add<Clip>();
        var view = MissionCenterView.Template.Instantiate(frame.Parent);
        view.SetSubtitle(Localization.GetText(Content.GetCityNameKey(city)));
        // One minute short of the full hours: 96 hours give 5759 minutes, which is 3 days, 23
        // hours and 59 minutes.
        view.SetCountdown(TimeSpan.FromMinutes(60 * hours - 1));
        view.ShowCompleted(active == 5);
        // An active stage of 5 means that the tour is over. There is no milestone to show then,
        // and the index would lie past the last stage, 4.
        if (active < 5)
            view.SetMilestone(Config.Stages[active].Cells[0].Payout, Config.StageThreshold(active), Content.GetLandmark(city, active));
        view.BindTabs(viewed);
        // Stages before the active one are claimed and later ones locked. In the active one slot 1
        // counts as claimed, except in stage 0. City 1 (active 2, viewed 2, claimable 2) thus has
        // slot 1 claimed, slot 2 at its full target and the rest at 70 percent, rounded down.
        view.BindMissions(Config.Stages[viewed].Cells.Select((cell, slot) => new MissionCenterCellState
        {
            Stage = viewed,
            Slot = slot,
            StatKey = cell.StatKey,
            Target = cell.Target,
            RawProgress = slot == claimable ? cell.Target : (int)(cell.Target * share),
            Payout = cell.Payout,
            Claimed = viewed < active || viewed == active && slot == 1 && active > 0,
            Claimable = slot == claimable,
            Locked = viewed > active,
        }), Content.GetTaskData);
        view.Map.Configure(MissionCenterMap.SelectWaypoints(week), active, Content, city);
    }
}
