using Tervin.Platform;
using Tervin.Trellan.Items;
using Velk.Boosters.WordBank;
using Velk.Tests.Game.Board;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Game.Boosters;

public sealed class WordBankTests
{
    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 6)]
    public void A_full_bank_gives_one_gift_however_often_it_is_opened_and_pressed(bool isDoubled, int rockets)
    {
        // Before the level that brings rockets of its own.
        using var game = new PlayedLevel(10, Scene.Menu);
        AdNetwork.Screen = new WatchedAds();
        game.Get<WordBankTracker>().SetProgress(80);
        var before = Rockets();

        for (var i = 0; i < 3; i++)
        {
            game.Get<WordBankTracker>().SendEvent(new WordBankOpenCommand("button", ""));
            game.Program.Host.Run(1);
            if (i < 2)
                game.Program.Host.Tap(View().Card.CloseButton);
            game.Program.Host.Run(1);
        }
        if (isDoubled)
            game.Program.Host.Tap(View().DoubleRewardsButton);
        game.Program.Host.Tap(View().CollectButton);
        game.Program.Host.Tap(View().CollectButton);
        game.CutPower();

        Assert.Equal((before + rockets, 55), (Rockets(), game.Get<WordBankTracker>().Progress));

        // The words that were left fill it again.
        game.Get<WordBankTracker>().SendEvent(new WordBankOpenCommand("button", ""));
        game.Program.Host.Run(1);
        game.Program.Host.Tap(View().CollectButton);
        Assert.Equal((before + rockets + 3, 30), (Rockets(), game.Get<WordBankTracker>().Progress));

        int Rockets() => game.Get<ImmediateInventory>().Get<FireworksInventoryItem>() + game.Get<FinalInventory>().Get<FireworksInventoryItem>();
        static WordBankView View() => Tervin.Engine.Scenes.Find<WordBankView>()!;
    }
}
