/*
 * Runs cross-promotion against a headless program, once for rewards and once for the way to the
 * store. The first test feeds a list of games through resources, lets a list template build its
 * rows and reads back which button each row shows. The second asks for a game's download page and
 * counts opened pages and logged errors. Both set up their resources before the promotion code is
 * called.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class PromotionTests
{
    const string Installed = "com.tervin.installed";

    /// <summary>
    /// The three signs are component-less child objects, which is how the test later tells them
    /// from the picture and the labels.
    /// </summary>
    static readonly Template<CrossPromotionField> Row = new("Row", static (row, ui) =>
    {
        row.iconImage = ui.Add<Picture>();
        row.titleText = ui.Add<Label>();
        row.rewardText = ui.Add<Label>();
        row.downloadButtonObject = ui.Inside("Download").Parent;
        row.collectButtonObject = ui.Inside("Collect").Parent;
        row.itemCollectedSign = ui.Inside("Collected").Parent;
    });

    readonly List<string> _rewards = [];

    [Fact]
    public void Whoever_has_another_game_is_rewarded_for_it_once()
    {
        // The program itself is the only one that is known to be installed.
        using var program = new HeadlessProgram(new AppDefinition { Identifier = Installed });
        // The prefix "com.tervin." has 11 characters, so id[11..] turns "com.tervin.a" into the
        // title "a".
        Resources.Register(nameof(QuasselData), new QuasselData
        {
            AllAppRelatedIds = [.. new[] { "com.tervin.a", Installed, "com.tervin.b" }.Select(static id => new QuasselData.AppRelatedIds { appName = id[11..], androidBundleId = id })],
        });
        CrossPromotionManager.SetPromotionActions([new("100 coins", () => _rewards.Add("coins")), new("100 coins", () => _rewards.Add("coins"))]);
        var list = new Template<CrossPromotionUISetter>("List", static (list, _) =>
        {
            list.crossPromotionLayoutTransform = list.Transform;
            list.crossPromotionFieldPrefab = Row;
        }).Instantiate();
        program.Host.Frames();
        Assert.Equal(["a: Download", "installed: Collect", "b: Download"], Rows());

        list.Object.AllInChildren<CrossPromotionField>()[1].Collect();
        Assert.Equal("installed: Collected", Rows()[1]);
        Log.SetLogRate(LogLevel.Warning);
        // A second claim for the same game has to end in a warning, with neither another reward
        // nor another stored identifier.
        CrossPromotionManager.CollectReward(Installed);
        program.Host.Run(2);

        Assert.Equal(["coins"], _rewards);
        Assert.Equal(Installed + ",", Preferences.GetText("QZL.CrossPromotionRewards"));
        Assert.Contains("Reward already collected for " + Installed, program.Log);

        // Single also checks that exactly one of the three signs is active in each row, since it
        // throws otherwise.
        string[] Rows() => [.. list.Object.AllInChildren<CrossPromotionField>().Select(static row =>
            $"{row.titleText.Text}: {row.Object.Children.Single(static piece => piece.Components.Count == 0 && piece.Active).Name}")];
    }

    /// <summary>
    /// Launching the store app fails in both cases and logs the first error. Without a host no page
    /// opens and a second error follows, hence 2 - opened.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("https://store.example", 1)]
    public void Other_games_are_found_on_the_store_s_pages_where_there_are_any(string host, int opened)
    {
        using var run = new ProgramRun(beforeStart: () => Resources.Register(nameof(QuasselData), new QuasselData { StoreWebHost = host }));
        Log.SetLogRate(LogLevel.Error);

        CrossPromotionManager.ShowDownloadPopup("com.tervin.other");

        Assert.Equal(opened, run.Host.Services.OpenedUrls.Count(static page => page == "https://store.example/store/apps/details?id=com.tervin.other"));
        Assert.StartsWith("QUASSEL/CROSSPROMO: Error launching Play Store app: ", run.SdkLines(LogKind.Error)[0]);
        Assert.Equal(2 - opened, run.SdkLines(LogKind.Error).Length);
    }
}
