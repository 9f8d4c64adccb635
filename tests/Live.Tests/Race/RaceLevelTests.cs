/*
 * Checks when a finished level moves the player's boat in a race, how races are stored and when
 * they end. One test plays a whole level and cuts the power right after it; the others build the
 * race services on a ToolkitRun and call them directly. Progress reaches a race as entries in
 * PlayerLevelEpochs, and the tests count those. Stored values and the time zone are set before the
 * services are built, so that the services start from them.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Progress;
using Velk.Modes.Bonus;
using Velk.Race;
using Velk.Tests.Game.Board;
using Velk.Tests.Toolkit;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

public sealed class RaceLevelTests
{
    [Theory]
    [InlineData(40, Scene.Game)]
    [InlineData(39, Scene.BonusGame)]
    public void A_finished_level_brings_the_boat_on_even_if_the_power_goes_at_once(int number, Scene scene)
    {
        using var level = new PlayedLevel(number, scene);
        level.Program.Host.Run(8);
        level.Get<RaceController>().CreateRace();
        if (scene == Scene.Game)
        {
            foreach (var word in level.Session.Level.Words)
                level.Find(word);
        }
        else
        {
            // Nothing was found in time: the journey goes on all the same, and so does the boat.
            level.Get<BonusTimerService>().Tick(1000);
            level.Get<BonusEndGameOfferViewController>().CloseImmediately();
        }
        // No frame runs between the end of the level and the cut, so the entry counted below is
        // there only if the boat's step was saved at once with the level.
        level.CutPower();

        var race = level.Get<RaceController>().ActiveRace!;
        Assert.Equal((number, 1), (race.StartLevel, race.PlayerLevelEpochs.Length));
    }

    [Fact]
    public void Levels_that_a_gift_code_passes_over_bring_no_boat_on()
    {
        using var run = new ToolkitRun();
        for (var i = 0; i < 600 && !DateTimeAPI.IsServerBased; i++)
            run.Host.Frames();
        var services = new SceneServices(typeof(Velk.Profile.ProfileServicesInstaller), typeof(RaceProjectInstaller), typeof(RaceGameInstaller));
        var (race, others) = (services.Get<RaceController>(), services.Get<RaceProvider>());
        race.CreateRace();
        run.Get<ProgressAdvanceService>().AdvanceCurrentLevel();
        // Read again after the jump to level 40, for the same boat and epoch, so that only the
        // jump could make a difference.
        var shown = others.GetBotDisplayLevel(0, epoch: 0);

        run.Get<ProgressTracker>().SkipToLevel(40);
        Assert.Equal(shown, others.GetBotDisplayLevel(0, epoch: 0));
        run.Get<ProgressAdvanceService>().AdvanceCurrentLevel();

        // Two levels were played and the jump added none: 2 entries and 5 levels left make up the
        // goal of 7.
        Assert.Equal((2, 5), (race.ActiveRace!.PlayerLevelEpochs.Length, race.ResolveRace().RemainingLevels));
    }

    [Theory]
    [InlineData("periods", """{"Outcomes":[True,False]}""")]
    [InlineData("events", "[True,False]")]   // as the first versions wrote them
    public void Races_are_stored_in_a_form_that_other_versions_share(string periods, string history)
    {
        const string domain = "Race_english";
        using var run = new ToolkitRun();
        PersistentData.Set("active", """{"RaceId":"","Goal":7}""", domain);
        PersistentData.Set(periods, """{"260615":{"Wins":2,"ClaimedMask":1}}""", domain);
        PersistentData.Set("history", history, domain);
        var services = new SceneServices(typeof(Velk.Profile.ProfileServicesInstaller), typeof(RaceProjectInstaller));
        var (race, data) = (services.Get<RaceController>(), services.Get<RaceDataManager>());
        // One win among two outcomes is 50 percent over 2 races, although up to 5 were asked for.
        Assert.Equal((false, 2, (50, 2)), (race.HasActiveRace, race.Today.Wins, data.GetRecentWinRate(5)));

        data.AddWin("260615");
        data.AppendOutcome(won: true);

        // Whichever key and form were read, writing uses "periods" and an object with Outcomes.
        // The rest of the day's entry must survive: Wins goes from 2 to 3 while ClaimedMask stays
        // 1.
        Assert.Equal("""{"260615":{"Wins":3,"ClaimedMask":1}}""", PersistentData.Get<string>("periods", domain: domain));
        Assert.Equal("""{"Outcomes":[True,False,True]}""", PersistentData.Get<string>("history", domain: domain));
    }

    [Fact]
    public void A_race_of_the_evening_ends_at_midnight_on_the_players_own_wall()
    {
        // Friday evening in New York is Saturday already in UTC.
        using var run = new ToolkitRun(now: new DateTime(2026, 3, 14, 1, 0, 0, DateTimeKind.Utc));
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("America/New_York");
        var services = new SceneServices(typeof(Velk.Profile.ProfileServicesInstaller), typeof(RaceProjectInstaller));
        services.Get<RaceConfig>().ScheduleDays[(int)DayOfWeek.Saturday] = false;
        // With boats that need 600 minutes, none arrives in the 190 minutes below, and only the
        // end of the day can stop the race.
        services.Get<RaceConfig>().MinFinishMinutes = services.Get<RaceConfig>().MaxFinishMinutes = 600;
        var race = services.Get<RaceController>();
        race.CreateRace();
        Assert.Equal((RaceButtonState.Hidden, true), (race.Snapshot().ButtonState, race.IsRaceDay));

        // It is 21:00 in New York, so midnight is 180 minutes away: 170 minutes leave the race
        // running, and 20 more carry it past the end.
        run.Host.Skip(TimeSpan.FromMinutes(170));
        Assert.Equal(RaceResultState.Ongoing, race.ResolveRace().State);
        run.Host.Skip(TimeSpan.FromMinutes(20));
        Assert.Equal(RaceResultState.Cancelled, race.ResolveRace().State);
    }
}
