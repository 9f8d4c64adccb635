using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Look;
using Velk.Profile;
using Velk.Race;
using Velk.Race.Screens;
using Velk.Tests.Game.Board;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

public sealed class RaceScreenTests : IDisposable
{
    static readonly DateTime Noon = new(2026, 4, 14, 12, 0, 0, DateTimeKind.Utc);

    readonly PlayedLevel _menu = new(level: 40, scene: Scene.Menu, now: Noon);

    static RaceView? View => Scenes.Find<RaceView>();

    HeadlessHost Host => _menu.Program.Host;

    RaceController Race => _menu.Get<RaceController>();

    [Fact]
    public void The_first_race_asks_who_sails_and_shows_all_boats()
    {
        Race.SendEvent(new RaceOpenIntroCommand());
        Host.Run(1);
        Scenes.Find<RaceIntroductionView>()!.PlayButton.OnSubmit();
        Host.Run(1);
        Assert.False(Race.HasActiveRace);
        Host.Tap(Scenes.Find<ProfileEditView>()!.Card.CloseButton);
        Host.Run(5);

        Assert.True(Race.HasActiveRace);
        Assert.All(View!.Lanes, static lane => Assert.Equal(0, lane.Progress));
    }

    [Fact]
    public void A_win_opens_by_itself_and_leads_to_its_gift_and_to_the_next_race_whatever_the_window_does()
    {
        Race.CreateRace();
        var id = Race.ActiveRace!.RaceId;
        Host.Skip(TimeSpan.FromSeconds(20));
        _menu.Get<RaceAdmin>().AdvanceToGoal();
        _menu.Enter();
        Host.Run(3.6);   // the medal is on its way
        Host.Resize(1067, 667);
        Host.Run(4);
        Assert.Equal((1, "Collect"), (Race.Today.Wins, Caption));

        var coins = Coins;
        View!.PlayButton.OnSubmit();
        Host.Run(1);
        Assert.Equal((coins + 25, "Race again"), (Coins, Caption));
        for (var i = 0; i < 10 && _menu.Get<ScreenTracker>().ActiveScreen != "race"; i++)
        {
            Host.Press(Key.Enter);
            Host.Run(1);
        }
        View!.PlayButton.OnSubmit();
        Host.Run(4);
        Assert.NotEqual(id, Race.ActiveRace!.RaceId);
        Assert.Equal(1, Race.Today.Wins);
    }

    [Fact]
    public void Others_sail_on_before_the_players_eyes_until_one_has_won()
    {
        Race.CreateRace();
        Race.SendEvent(new RaceOpenViewCommand());
        Host.Run(5);
        Host.Skip(TimeSpan.FromMinutes(6));
        Host.Run(3);
        Assert.Contains(View!.Lanes.Skip(1), static lane => lane.Progress > 0);

        Host.Skip(TimeSpan.FromMinutes(30));
        Host.Run(8);
        Assert.Equal((1, "Race again", 0), (View.Lanes.Count(static lane => lane.Progress == 1), Caption, Race.Today.Wins));
    }

    public void Dispose() => _menu.Dispose();

    static string Caption => View!.PlayButton.Get<Caption>()!.Text;

    int Coins => _menu.Get<FinalInventory>().Get<CoinInventoryItem>() + _menu.Get<ImmediateInventory>().Get<CoinInventoryItem>();
}
