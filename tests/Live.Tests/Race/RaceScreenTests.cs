/*
 * Drives the race screens in a whole program without a window, from the menu scene at level 40. A
 * test changes the race through RaceController or RaceAdmin, lets the clock jump with Host.Skip,
 * and then needs Host.Run so that the screens can catch up before it looks at them. Buttons are
 * pressed on the views found in the scene, and the results are read from both the screen and the
 * race. Two tests restart the program with a time server that answers only when told to.
 */
using System;
using System.Linq;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Velk.Profile;
using Velk.Race;
using Velk.Race.Screens;
using Velk.Tests.Game.Board;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

public sealed class RaceScreenTests : IDisposable
{
    /// <summary>
    /// Midday leaves twelve hours to the end of the day, which the test of a new day skips in one
    /// step.
    /// </summary>
    static readonly DateTime Noon = new(2026, 4, 14, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test sees the races or coins of
    /// another.
    /// </summary>
    readonly PlayedLevel _menu = new(level: 40, scene: Scene.Menu, now: Noon);

    /// <summary>
    /// Looked up at each use, because a race that ends or a restart takes the view away; null means
    /// that no race screen is open.
    /// </summary>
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
        // On the first race, pressing play only opens the profile card. The race is created when
        // that card is closed, and not before.
        Assert.False(Race.HasActiveRace);
        Assert.Contains(Scenes.Find<ProfileEditView>()!.Object.AllInChildren<Label>(), static label => label.Text == "This name and picture sail with you.");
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
        // The new size arrives while the medal is still moving, so the win must be counted, and
        // its button offered, across a fresh layout.
        Host.Resize(1067, 667);
        Host.Run(4);
        Assert.Equal((1, "Collect"), (Race.Today.Wins, Caption));

        var coins = Coins;
        View!.PlayButton.OnSubmit();
        Host.Run(1);
        // The first gift of the day is worth 25 coins, and once it is taken the same button offers
        // the next race.
        Assert.Equal((coins + 25, "Race again"), (Coins, Caption));
        // Enter closes whatever the gift has put above the race. The limit of 10 keeps the test
        // from hanging if the race screen never comes back.
        for (var i = 0; i < 10 && _menu.Get<ScreenTracker>().ActiveScreen != "race"; i++)
        {
            Host.Press(Key.Enter);
            Host.Run(1);
        }
        View!.PlayButton.OnSubmit();
        Host.Run(4);
        Assert.NotEqual(id, Race.ActiveRace!.RaceId);
        // The new race starts in the same day, so the win of the last one still counts.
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
        // The first lane is the player's, who has played no level here, so it is left out.
        Assert.Contains(View!.Lanes.Skip(1), static lane => lane.Progress > 0);

        Host.Skip(TimeSpan.FromMinutes(30));
        Host.Run(8);
        // One lane alone is full, and the player has no win from it: the race ended with the first
        // boat to arrive.
        Assert.Equal((1, "Race again", 0), (View.Lanes.Count(static lane => lane.Progress == 1), Caption, Race.Today.Wins));
    }

    [Theory]
    [InlineData(3.6)]   // the medal is on its way
    [InlineData(10)]   // "Collect" is offered
    public void A_day_that_begins_under_the_race_begins_without_wins_and_offers_no_gift_of_yesterday(double seconds)
    {
        Race.CreateRace();
        _menu.Get<RaceAdmin>().AdvanceToGoal();
        Race.SendEvent(new RaceOpenViewCommand());
        Host.Run(seconds);
        Assert.Equal(1, Race.Today.Wins);

        // From noon this reaches midnight with the race screen still open, so the screen itself
        // has to notice the new day.
        Host.Skip(TimeSpan.FromHours(12));
        Host.Run(4);
        var wins = View!.Object.GetInChildren<MultiStageProgressBarView>()!;
        Assert.Equal(("0", GiftState.Ahead, "Race again"), (wins.Object.AllInChildren<Label>()[^1].Text, wins.GetStage(0).State, Caption));
    }

    [Fact]
    public void A_race_that_a_tester_ends_leaves_the_screen()
    {
        Race.CreateRace();
        Race.SendEvent(new RaceOpenViewCommand());
        Host.Run(5);
        _menu.Get<RaceAdmin>().ClearRace();
        Host.Run(3);

        Assert.Null(View);
    }

    [Fact]
    public void A_result_that_opens_before_the_time_is_known_waits_for_it()
    {
        Race.CreateRace();
        _menu.Get<RaceAdmin>().ForceLose();
        var time = RestartWithoutTime();
        // The race is already lost, but without a known time the screen must neither move the
        // boats nor mark the winner as shown.
        Assert.True(Race.ActiveRace is { WinnerRevealShown: false } && View!.Lanes.All(static lane => lane.Progress == 0));

        time.Come();
        Host.Run(10);
        Assert.True(Race.ActiveRace!.WinnerRevealShown);
        Assert.Equal("Race again", Caption);
    }

    [Fact]
    public void Start_waits_for_the_time_and_says_only_without_a_network_that_there_is_none()
    {
        // Without this the first press of play would open the profile card, as in the first test,
        // and no race would start.
        _menu.Get<UserProfile>().MarkFirstEntryGateShown();
        var time = RestartWithoutTime();
        PressStart();
        Assert.False(Race.HasActiveRace);
        // Play is not pressed again: the press made before the time was known must be enough to
        // start the race.
        time.Come();
        Host.Run(1);
        Assert.True(Race.HasActiveRace);

        _menu.Get<RaceAdmin>().ClearRace();
        Host.Press(Key.Escape);
        Host.Run(1);
        Network.IsReachable = false;
        Host.Run(12);
        PressStart();
        Assert.False(Race.HasActiveRace);
        Assert.NotNull(Scenes.Find<NoConnectionPopup>());

        void PressStart()
        {
            Race.SendEvent(new RaceOpenIntroCommand());
            Host.Run(1);
            Scenes.Find<RaceIntroductionView>()!.PlayButton.OnSubmit();
            Host.Run(1);
        }
    }

    public void Dispose() => _menu.Dispose();

    LateTime RestartWithoutTime()
    {
        var time = new LateTime();
        _menu.Settle();
        // The server is exchanged inside the restart, so that the new program has only the late
        // one to ask.
        _menu.Program.Restart(() => DateTimeAPI.Servers = [time]);
        Host.Run(3);
        _menu.Enter();
        return time;
    }

    static string Caption => View!.PlayButton.Get<Caption>()!.Text;

    /// <summary>
    /// Coins may lie in either inventory while a gift is being shown, so only the sum tells what
    /// the player owns.
    /// </summary>
    int Coins => _menu.Get<FinalInventory>().Get<CoinInventoryItem>() + _menu.Get<ImmediateInventory>().Get<CoinInventoryItem>();

    /// <summary>A server that takes its time.</summary>
    sealed class LateTime : ITimeServer
    {
        readonly TaskCompletionSource _ready = new();

        public string Name => "late";

        /// <summary>
        /// May be called once only, since a second SetResult throws. Questions asked afterwards are
        /// answered without waiting.
        /// </summary>
        public void Come() => _ready.SetResult();

        public async Task<byte[]> AskAsync(byte[] question, int milliseconds)
        {
            // The time limit does not count here, so a question stays open for as long as the test
            // wants.
            await _ready.Task;
            return await new LocalTimeServer().AskAsync(question, milliseconds);
        }
    }
}
