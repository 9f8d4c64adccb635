/*
 * Checks the daily gift of club members and what membership changes in the menu. The tests set or
 * revoke membership in UserData, let the program run briefly so that the club takes notice, and
 * then take the gift through the view or straight from VelkClubService. Restarts, skipped hours
 * and a change of time zone try whether a day's gift can be had twice.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Items;
using Velk.Economy.Offers.Club;
using Velk.Economy.Offers.NoAds;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Economy;

public sealed class VelkClubTests
{
    [Fact]
    public void A_member_takes_one_gift_a_day_also_when_the_program_ends_while_it_flies()
    {
        using var menu = Menu();
        UserData.SetPro();
        menu.Program.Host.Run(0.1);
        OpenClub(menu);
        Scenes.Find<VelkClubView>()!.ActionButton.OnSubmit();
        // The restart comes right after the press, while the gift is still on its way to the
        // counter.
        menu.Restart();
        // 250 coins at the start and 100 from the gift. They must be saved at the press and not
        // when they arrive.
        Assert.Equal(350, menu.Get<FinalInventory>().Get<CoinInventoryItem>());
        Assert.Equal(VelkClubState.Countdown, menu.Get<VelkClubService>().State);

        menu.Program.Host.Skip(TimeSpan.FromDays(1));
        menu.Program.Host.Run(1);
        OpenClub(menu);
        Scenes.Find<VelkClubView>()!.ActionButton.OnSubmit();
        // A second press must not bring a second gift: the coins go from 350 to 450 and no
        // further.
        Scenes.Find<VelkClubView>()!.ActionButton.OnSubmit();
        menu.Program.Host.Run(4);

        Assert.Equal((450, 20), (menu.Get<FinalInventory>().Get<CoinInventoryItem>(), menu.Get<FinalInventory>().Get<FireworksInventoryItem>()));
        Assert.True(Scenes.Find<VelkClubView>()!.OkButton.IsActive);
    }

    [Fact]
    public void Joining_in_the_menu_changes_the_offers_there()
    {
        using var menu = Menu();
        UserData.SetProgress(500);
        Assert.True(menu.Get<RemoveAdsMenuButton>().isOpen);

        UserData.SetPro();
        menu.Program.Host.Run(0.1);
        Assert.Equal((false, true), (menu.Get<RemoveAdsMenuButton>().isOpen, menu.Get<VelkClubMenuButton>().isOpen));

        UserData.RevokePro();
        // Nothing is run after revoking, so both buttons have to change at once.
        Assert.Equal((true, false), (menu.Get<RemoveAdsMenuButton>().isOpen, menu.Get<VelkClubMenuButton>().isOpen));
    }

    [Fact]
    public void Where_a_midnight_comes_twice_the_gift_stays_taken_and_nobody_waits_for_the_second()
    {
        // One hour before midnight UTC, so that the hour skipped in the loop leads into the next
        // day.
        using var menu = new PlayedLevel(20, Tervin.Trellan.General.Scene.Menu, "US", new DateTime(2026, 6, 14, 23, 0, 0, DateTimeKind.Utc));
        UserData.SetPro();
        var club = menu.Get<VelkClubService>();
        for (var day = 0; day < 2; day++)
        {
            menu.Program.Host.Run(0.1);
            // The first gift is taken at 23:00 and the second just after midnight, which makes it
            // the gift of 15 June.
            Assert.True(club.TakeGift(club.CreateGift()));
            menu.Program.Host.Run(0.1);
            menu.Program.Host.Skip(TimeSpan.FromHours(1));
        }

        // After a flight to the west.
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("West", TimeSpan.FromHours(-5), displayName: null, standardDisplayName: null);
        menu.Program.Host.Run(1);

        Assert.Equal(VelkClubState.Countdown, club.State);
        var texts = Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<Label>()).Select(static label => label.Text);
        // It is a little past 01:00 UTC, so five hours further west it is past 20:00 on 14 June.
        // The next midnight is just under four hours away, and both labels must count down to that
        // one.
        Assert.Equal(2, texts.Count(static text => text.StartsWith("3h", StringComparison.Ordinal)));
    }

    [Fact]
    public void Testers_can_take_the_gift_of_a_day_again()
    {
        using var menu = Menu();
        UserData.SetPro();
        menu.Program.Host.Run(0.1);
        var club = menu.Get<VelkClubService>();
        Assert.True(club.TakeGift(club.CreateGift()));

        menu.Get<VelkClubAdmin>().Reset();

        // The day has not changed, so only the reset can have made this possible.
        Assert.True(club.TakeGift(club.CreateGift()));
    }

    static PlayedLevel Menu() => new(scene: Tervin.Trellan.General.Scene.Menu, phone: "US");

    /// <summary>
    /// The view is there only after the run, so tests look it up after this call.
    /// </summary>
    static void OpenClub(PlayedLevel menu)
    {
        menu.Get<VelkClubService>().SendEvent(new VelkClubOpenCommand());
        menu.Program.Host.Run(1);
    }
}
