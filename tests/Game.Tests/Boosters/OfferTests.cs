/*
 * Follows the in-game coin offer through one played level: it appears after a found word, outlasts
 * an open popup and a failed video, and goes once a watched video has paid. Coins are compared
 * with the count taken at the start.
 */
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Trellan.Items;
using Velk.Boosters.Offer;
using Velk.Boosters.WordBank;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Boosters;

public sealed class OfferTests
{
    [Fact]
    public void The_offer_of_coins_stands_still_behind_a_popup_survives_a_failed_video_and_pays_once()
    {
        using var level = new PlayedLevel(20);
        var host = level.Program.Host;
        host.Run(5);
        var coins = Coins();

        level.Find(level.Session.Level.Words[0]);
        host.Run(14);
        // The offer is absent 14 seconds after the word and present at 16.
        Assert.Null(Offer());
        host.Run(2);
        Assert.NotNull(Offer());

        host.Tap(Scenes.Find<WordBankButtonView>()!.Button);
        // The word bank popup covers the level for 70 seconds, and the offer must still be there
        // once it is closed.
        host.Run(70);
        host.Press(Key.Escape);
        host.Run(1);
        AdNetwork.FailsToPlay = true;
        host.Tap(Offer()!.Button);
        host.Run(1);
        Assert.Equal(coins, Coins());

        // The player is told, and may take the time to read it.
        host.Run(70);
        host.Press(Key.Escape);
        AdNetwork.FailsToPlay = false;
        AdNetwork.Screen = new WatchedAds();
        host.Run(5);
        host.Tap(Offer()!.Button);
        host.Run(1);
        Assert.Equal((coins + 50, null), (Coins(), Offer()));

        int Coins() => level.Get<ImmediateInventory>().Get<CoinInventoryItem>() + level.Get<FinalInventory>().Get<CoinInventoryItem>();
        static InGameRewardedView? Offer() => Scenes.Find<InGameRewardedView>();
    }
}
