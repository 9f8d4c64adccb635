/*
 * Runs the word bank from the menu of a PlayedLevel. Progress is set directly on the
 * WordBankTracker, the view is opened with a command event, and its buttons are tapped through the
 * host. The results are read from the tracker and from both inventories.
 */
using System.IO;
using Tervin.Platform;
using Tervin.Quassel.Tools;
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
            // The third view stays open, because the taps below need it.
            if (i < 2)
                game.Program.Host.Tap(View().Card.CloseButton);
            game.Program.Host.Run(1);
        }
        if (isDoubled)
            game.Program.Host.Tap(View().DoubleRewardsButton);
        game.Program.Host.Tap(View().CollectButton);
        // The second press must not pay again: one gift takes 25 words, so 80 leaves 55 and not
        // 30.
        game.Program.Host.Tap(View().CollectButton);
        game.CutPower();

        Assert.Equal((before + rockets, 55), (Rockets(), game.Get<WordBankTracker>().Progress));

        // The words that were left fill it again.
        game.Get<WordBankTracker>().SendEvent(new WordBankOpenCommand("button", ""));
        game.Program.Host.Run(1);
        game.Program.Host.Tap(View().CollectButton);
        // This gift is not doubled, so it adds 3 rockets in both cases, and 55 less 25 leaves 30.
        Assert.Equal((before + rockets + 3, 30), (Rockets(), game.Get<WordBankTracker>().Progress));

        int Rockets() => game.Get<ImmediateInventory>().Get<FireworksInventoryItem>() + game.Get<FinalInventory>().Get<FireworksInventoryItem>();
        static WordBankView View() => Tervin.Engine.Scenes.Find<WordBankView>()!;
    }

    [Theory]
    [InlineData(20, 15)]
    [InlineData(30, 48)]
    public void A_bank_that_waits_full_can_be_collected_whatever_fills_it_from_now_on(int words, int target)
    {
        // A gift takes 25 words by default. 20 words are too few for that but enough for the new
        // target of 15, while 30 were already enough and must stay collectable when the target
        // rises to 48.
        using var game = new PlayedLevel(10, Scene.Menu);
        game.Get<WordBankTracker>().SetProgress(words);
        // With three dollar signs only triple braces insert a value, so the single and double ones
        // stay part of the JSON.
        File.WriteAllText(Path.Combine(game.Program.Folder, "remote-config.json"), $$$"""{"word_bank_config":{"target":{{{target}}}}}""");
        // Fetched with the first start, it counts from the second one on.
        game.Restart();
        game.Restart();
        game.Get<WordBankTracker>().SendEvent(new WordBankOpenCommand("button", ""));
        game.Program.Host.Run(1);

        var view = Tervin.Engine.Scenes.Find<WordBankView>()!;
        Assert.Equal((target, true), (game.Get<WordBankTracker>().ObjectiveTarget, view.CollectButton.IsActive));
        Assert.Equal(Localization.GetText("HippoBankFullText"), view.Description.Text);
    }
}
