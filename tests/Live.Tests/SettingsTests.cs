/*
 * Gives one and the same bad value to all setting names at once and plays a level under it. Names
 * is gathered by reflection from the loaded assemblies, and the test writes those names into the
 * overrides while the program restarts. It then uses hints, finds a word, takes the rewarded
 * offer, wins and goes to the menu. Coin bounds along the way and the error log at the end decide
 * the result.
 */
using System;
using System.Linq;
using System.Reflection;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Velk.Boosters;
using Velk.Boosters.Offer;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Live;

public sealed class SettingsTests
{
    /// <summary>Every name that a setting has anywhere: what a feature doesn't know, it passes over.</summary>
    static readonly string[] Names = [.. AppDomain.CurrentDomain.GetAssemblies().Where(static module => module.GetName().Version == new Version(1, 0, 0, 0))
        .SelectMany(static module => module.GetTypes()).Where(static type => type.IsDefined(typeof(JsonSerializable)))
        .SelectMany(static type => type.GetFields(QuasselJson.BINDING_FLAGS))
        .Select(static field => field.GetCustomAttribute<JsonAlias>()?.GetReplacementName() ?? field.Name).Distinct()];

    [Theory]
    [InlineData("0")]
    [InlineData("-1")]
    [InlineData("1000000000")]
    [InlineData("null")]
    [InlineData("\"\"")]
    [InlineData("[]")]
    public void Whatever_all_settings_say_the_game_goes_on_and_gives_nothing_away(string value)
    {
        using var level = new PlayedLevel(level: 40, phone: "US");
        // The overrides are written within the restart, so the program that plays the level is the
        // one that has them.
        level.Program.Restart(() =>
        {
            // With the value 0 and the names a and b this gives {"a":0,"b":0}; the doubled braces
            // stand for literal ones.
            foreach (var key in RC.All.Except([RC.level_type_config]))
                RemoteConfigPanel.ModifiedParametersDict[key.ToString()] = $"{{{string.Join(',', Names.Select(name => $"\"{name}\":{value}"))}}}";
        });
        var host = level.Program.Host;
        host.Run(3);
        AdNetwork.Screen = new WatchedAds();
        level.Enter();
        host.Run(4);
        var coins = Coins();
        for (var i = 0; i < 4; i++)
            level.Tap<HintView>();
        // Hints may cost coins but must not bring in more than there were, nor push the sum below
        // zero.
        Assert.InRange(Coins(), 0, coins);
        level.Find(level.Session.Level.Words[0]);
        host.Run(17);
        level.Tap<InGameRewardedView>();
        host.Run(3);
        // The bound still counts from before the hints: the word and the rewarded view may add 50
        // at most.
        Assert.InRange(Coins(), 0, coins + 50);

        level.Win();
        level.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Menu, skipTransition: true);
        host.Run(3);
        // The lines are joined so that a failing assertion prints them.
        var faults = string.Join('\n', level.Program.Lines.Where(static line => line.Kind is LogKind.Error or LogKind.Exception));
        Assert.True(faults == "", faults);

        int Coins() => level.Get<ImmediateInventory>().Get<CoinInventoryItem>() + level.Get<FinalInventory>().Get<CoinInventoryItem>();
    }
}
