/*
 * Taps twice on the same spot in a running game, with a pause between, and checks that only the
 * first tap had an effect. Each test opens the scene and the popup it needs, calls DoubleClick and
 * then looks at what a second press would have changed: the purse, the number of clicks or the
 * active screen. The last test taps three times in haste and then once after a wait.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Play;
using Tervin.Trellan.Settings;
using Velk.Boosters;
using Velk.Economy.CoinButton;
using Velk.MissionCenter;
using Velk.Tests.Game.Board;
using Velk.WordTrail;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

/// <summary>Whoever is used to double clicks presses once.</summary>
public sealed class DoubleClickTests
{
    /// <summary>It has the city tour and the word trail.</summary>
    static readonly DateTime Wednesday = new(2026, 6, 17, 12, 0, 0, DateTimeKind.Utc);

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.3)]
    public void On_the_lamp_it_takes_one_hint_whether_owned_or_bought(double pause)
    {
        using var level = new PlayedLevel(level: 57);
        level.Program.Host.Run(6);
        var purse = level.Get<FinalInventory>();
        // Brings the hints to exactly one, whatever the purse held: with 3 it adds -2, with 0 it
        // adds 1.
        purse.Add<HintInventoryItem>(1 - purse.Get<HintInventoryItem>());
        var coins = purse.Get<CoinInventoryItem>();
        var lamp = Scenes.Find<HintView>()!.Button;

        DoubleClick(level, lamp, pause);
        // The first tap uses up the only hint. If the second one counted, it would find none left
        // and pay with coins.
        Assert.Equal((0, coins), (purse.Get<HintInventoryItem>(), purse.Get<CoinInventoryItem>()));
        level.Program.Host.Run(1);
        DoubleClick(level, lamp, pause);
        // With no hint left the lamp sells one for 50. Two purchases would have cost 100.
        Assert.Equal(coins - 50, purse.Get<CoinInventoryItem>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void On_the_way_to_a_level_or_the_shop_it_sounds_once(bool isShop)
    {
        using var level = new PlayedLevel(level: 57, scene: Scene.Menu);
        level.Program.Host.Run(3);
        var (button, clicks) = (isShop ? Scenes.Find<ShopButtonView>()!.Button : Scenes.Find<PlayButtonView>()!.Button, 0);
        // Counts what the button itself reports, so a tap that is swallowed before it does not
        // show up here.
        button.ButtonClickEvent += () => clicks++;

        DoubleClick(level, button, 0.05);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void On_OK_at_the_end_of_a_level_it_does_not_start_the_next_one()
    {
        using var level = new PlayedLevel(level: 57, now: Wednesday);
        var host = level.Program.Host;
        host.Run(6);
        level.Win();
        // The screen that the end of the level shows, noted before the word trail opens over it. A
        // second tap that fell through would replace it.
        var end = level.Get<ScreenTracker>().ActiveScreen;
        level.Get<Viewer>().SendEvent(new WordTrailOpenCommand("test", ""));
        host.Run(1);
        var trail = Scenes.Find<WordTrailView>()!;
        // The words of this level have led to a reward.
        host.Tap(trail.ClaimButton);
        host.Run(6);

        // The first tap closes the trail, and the second lands on whatever comes to light beneath
        // the same spot.
        DoubleClick(level, trail.ActionButton, 0.2);
        host.Run(3);
        Assert.Equal(end, level.Get<ScreenTracker>().ActiveScreen);
    }

    [Fact]
    public void On_the_cross_of_a_popup_it_presses_nothing_below()
    {
        using var level = new PlayedLevel(level: 57, scene: Scene.Menu, now: Wednesday);
        level.Program.Host.Run(3);
        level.Get<Viewer>().SendEvent(new MissionCenterOpenCommand("test", ""));
        level.Program.Host.Run(1);

        DoubleClick(level, Scenes.Find<MissionCenterView>()!.CloseButton, 0.3);
        level.Program.Host.Run(2);
        // Null shows both that the popup has closed and that the second tap has opened no other
        // screen.
        Assert.Null(level.Get<ScreenTracker>().ActiveScreen);
    }

    [Fact]
    public void Also_a_hasty_click_more_never_deletes_the_journey()
    {
        using var level = new PlayedLevel(level: 57, scene: Scene.Menu);
        var host = level.Program.Host;
        host.Run(3);
        host.Tap(Scenes.Find<SettingsMenuButtonView>()!);
        host.Run(1);
        // The row is known only by its translated label. Single fails when no button or more than
        // one carries it.
        var row = Scenes.Find<SettingsView>()!.Object.AllInChildren<Button>()
            .Single(static button => button.Object.GetInChildren<Label>()?.Text == Localization.GetText("DeleteAccountButton"));
        // Worked out once: all taps go to this spot, also when the question has come up over the
        // row.
        var place = row.Transform.ToWorld(row.Transform.Rect.Center);
        for (var i = 0; i < 3; i++)
        {
            host.Tap(place);
            // A quarter of a second between taps is enough for the question to appear under the
            // finger.
            host.Run(0.25);
        }

        host.Run(3);
        Assert.False(host.IsOver);
        // Whoever has read the question can answer it.
        host.Tap(place);
        // The same spot now answers the question, so the check before it was not passed merely
        // because the taps had missed.
        host.Run(3);
        Assert.True(host.IsOver);
    }

    static void DoubleClick(PlayedLevel level, Button button, double pause)
    {
        // Taken before the first tap, because the button may have moved or gone by the second.
        // That one has to land on the same spot regardless.
        var place = button.Transform.ToWorld(button.Transform.Rect.Center);
        level.Program.Host.Tap(place);
        level.Program.Host.Run(pause);
        level.Program.Host.Tap(place);
    }
}
