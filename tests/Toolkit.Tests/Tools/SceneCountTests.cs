/*
 * Loads scenes by name in a test run and checks how SceneCountTracker names and counts them.
 */
using Tervin.Engine;
using Tervin.Trellan.General;
using Xunit;

namespace Velk.Tests.Toolkit.Tools;

public sealed class SceneCountTests
{
    [Fact]
    public void Entering_a_kind_of_scene_counts_and_staying_does_not()
    {
        using var run = new ToolkitRun();

        // The second MenuScene in a row adds nothing, while the one after GameScene does, which
        // makes Menu 2. Loader is not loaded here, so its 1 stems from the run's own start.
        foreach (var scene in new[] { "MenuScene", "MenuScene", "GameScene", "MenuScene" })
        {
            Scenes.Load(scene);
            run.Host.Frames();
        }

        Assert.Equal((1, 2, 1), (SceneCountTracker.GetCount("Loader"), SceneCountTracker.GetCount("Menu"), SceneCountTracker.GetCount("Game")));
    }

    [Theory]
    [InlineData("DailyGameScene", "DailyGame")]
    [InlineData("BonusGame", "BonusGame")]
    [InlineData("ShopScene", "Shop")]
    public void A_scene_is_counted_as_what_it_is(string scene, string kind) => Assert.Equal(kind, SceneCountTracker.GetLogicalSceneName(scene));
}
