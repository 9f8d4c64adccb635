/*
 * Shows the race screen with five fixed racers. The static Show creates a RaceView, fills its
 * text, clock, wins and lanes, and returns it, so that the caller can add what sets its state
 * apart, such as a leader, a winner or an empty clock. RaceStates puts seven such views side by
 * side, and RaceInvitation shows the view that introduces a race.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Progression.Voyage;
using Velk.Race;
using Velk.Race.Screens;

namespace Velk.Gallery.Specimens;

/// <summary>A race under way; it finds its place in windows of every shape.</summary>
class RaceUnderWay : Specimen
{
    static readonly (string Nick, int Level, int Points, VoyageStatus Status, int Portrait)[] Racers =
    [
        ("Marin", 57, 8430, VoyageStatus.Silver, 3), ("Arjun", 61, 9120, VoyageStatus.Silver, 7),
        (Card.Guest, 48, 6015, VoyageStatus.Bronze, -1), ("Ama", 66, 10870, VoyageStatus.Gold, 8),
        ("Jonas", 52, 7240, VoyageStatus.Silver, 1),
    ];

    public override void Build(Ui ui) => Show(ui.Parent, "4 levels to the finish", 2, 0b1, 3, 5, 1, 4, 2).TracksLeader = true;

    /// <summary>
    /// The numbers in levels follow the order of Racers, one for each lane, and fewer than five
    /// make the indexer throw. The bits of claimed mark stages, so 0b11 sets the first two.
    /// </summary>
    protected static RaceView Show(SceneObject room, string text, int wins, int claimed, params ReadOnlySpan<int> levels)
    {
        var view = RaceView.Template.Instantiate(room);
        view.ShowText(text);
        view.ShowTime(new TimeSpan(5, 12, 0));
        view.ShowWins(wins, new RaceConfig().Stages, claimed);
        for (var i = 0; i < Racers.Length; i++)
        {
            var (nick, level, points, status, portrait) = Racers[i];
            view.Lanes[i].Card.Show(nick, level, points, Card.Frame(status), Card.Portrait(portrait));
            view.Lanes[i].Goal = 7;
            // Dividing by 7f keeps the fraction: 5 levels of 7 rest at about 0.71 of the way,
            // where whole numbers would give 0.
            view.Lanes[i].Rest(levels[i] / 7f);
        }
        return view;
    }
}

/// <summary>The first look, the leader near the finish, won with a gift, won without, lost, over, and without a network.</summary>
sealed class RaceStates : RaceUnderWay
{
    public override Vector2 Size => new(7 * 375, 667);

    public override double Seconds => 1.5;

    public override void Build(Ui ui)
    {
        var first = Show(Room(0), "7 levels to the finish", 2, 0b1, 0, 0, 0, 0, 0);
        foreach (var lane in first.Lanes)
            lane.PlayIntro(0);
        // Lane 1 gets the leader's mark because its 6 levels are the most here.
        Show(Room(1), "2 levels to the finish", 2, 0b1, 5, 6, 3, 5, 2).Lanes[1].ShowLeader(leads: true, isFaint: true);
        // The winner's index has to name the lane that has all 7 levels: lane 0 here, lane 1 in
        // the lost race.
        End(Show(Room(2), "You are first. Well sailed!", 3, 0b1, 7, 5, 3, 6, 2), 0, "CollectText");
        End(Show(Room(3), "You are first. Well sailed!", 4, 0b11, 7, 5, 3, 6, 2), 0, "StartOverText");
        End(Show(Room(4), "Another boat was faster", 2, 0b1, 5, 7, 3, 6, 2), 1, "StartOverText");
        // The null replaces the time that Show has already set.
        Show(Room(5), "The harbour has closed for today", 2, 0b1, 4, 5, 3, 6, 2).ShowTime(null);
        Show(Room(6), "No network. The race waits", 2, 0b1, 3, 4, 1, 4, 2);

        SceneObject Room(int column)
        {
            var room = ui.Add<Clip>("Room");
            // Columns are counted from the middle one, 3, so column 0 lies 1125 to the left of the
            // centre.
            room.Transform.Pin(new(0.5f), new((column - 3) * 375, 0), new(375, 667));
            return room.Object;
        }
    }

    static void End(RaceView view, int winner, string button)
    {
        view.RevealWinner(winner);
        view.ShowButton(button);
    }
}

sealed class RaceInvitation : Specimen
{
    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        var view = RaceIntroductionView.Template.Instantiate(ui.Parent);
        view.Countdown.Label.SetRemainingTime(new TimeSpan(9, 12, 0));
        // The 7 put in for %@ is the same number as the Goal of the lanes.
        view.Description.SetTextRtl(Localization.GetText("RaceIntroductionText").Replace("%@", "7"));
    }
}
