/*
 * Checks the travel map: which entries its list is built of, and how its cards open, close and are
 * coloured. The first test calls the list builder alone; the others go through Open, which sets
 * the level, loads the menu anew and opens the map in a headless program. xUnit makes an instance
 * for each test case, so cases share no program. A tap or a key is followed by a run of the host
 * before its result is read.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Velk.Desktop;
using Velk.Expedition;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

public sealed class ExpeditionTests : IDisposable
{
    readonly HeadlessProgram _program = new(Composition.Create());

    /// <summary>
    /// Looked up anew at each use, because Open loads the menu again and an older view may be gone.
    /// Once the map is closed there is none, so that case asks Scenes.Find itself.
    /// </summary>
    static ExploreView Map => Scenes.Find<ExploreView>()!;

    /// <summary>
    /// In the first row country 3 of 5 is active: 0 to 2 lie behind, and the four ahead are 4 and
    /// then, past the end, 1, 2 and 3, beginning at nextLap. An active index of 9 among 4 countries
    /// counts as the last, a single country has nothing ahead, and a looping map shows the others
    /// as "+".
    /// </summary>
    [Theory]
    [InlineData(5, 3, 4, 1, false, "0+ 1+ 2+ 3* 4- 1- 2- 3-")]
    [InlineData(5, 4, 4, 3, false, "0+ 1+ 2+ 3+ 4* 3- 4- 3- 4-")]
    [InlineData(4, 9, 1, 1, false, "0+ 1+ 2+ 3* 1-")]
    [InlineData(1, 0, 3, 0, false, "0*")]
    [InlineData(4, 1, 3, 1, true, "0+ 1* 2+ 3+")]
    public void The_map_shows_what_lies_behind_and_some_of_what_lies_ahead(int countries, int active, int ahead, int nextLap, bool isLooping, string expected)
    {
        var entries = ExploreWindowBuilder.Build([.. Enumerable.Range(0, countries).Select(static _ => new SectionProperties())], active, ahead, nextLap, isLooping);
        Assert.Equal(ExploreWindowEntry.PlayMoreTerminal, entries[^1]);
        Assert.Equal(expected, string.Join(' ', entries.SkipLast(1).Select(static entry => $"{entry.SectionIndex}{"+*-"[(int)entry.State]}")));
    }

    [Fact]
    public void A_place_goes_back_to_its_card_even_when_that_has_come_anew()
    {
        Open(level: 60);
        _program.Host.Tap(Cards()[0]);
        _program.Host.Run(0.5);
        Assert.True(Map.Display.IsShown);

        // The list is filled anew behind the place.
        Map.List.ScrollTo(Map.List.ItemCount - 1, animated: false);
        _program.Host.Run(0.2);
        Map.List.ScrollTo(0, animated: false);
        _program.Host.Resize(375, 812);
        _program.Host.Run(0.2);

        // Escape first puts the place back, and only then closes the map.
        _program.Host.Press(Key.Escape);
        _program.Host.Run(0.5);
        // The card is fetched again, since the one that was tapped may have been replaced while
        // the list scrolled.
        Assert.Equal((false, true), (Map.Display.IsShown, Cards()[0].Poster.Object.Active));
        _program.Host.Press(Key.Escape);
        _program.Host.Run(0.5);
        Assert.Null(Scenes.Find<ExploreView>());
    }

    [Fact]
    public void One_country_is_open_at_a_time_and_after_the_last_level_none_is_locked()
    {
        Open(level: 60);
        Assert.Equal(3, Cards().Length);
        _program.Host.Tap(Map.Object.AllInChildren<ExploreCountryCard>()[0].Transform.ToWorld(new(0, -30)));
        _program.Host.Run(0.5);
        Assert.Equal(["bled", "piran", "vintgar"], Cards().Select(static card => card.Place.Scenery));

        Open(level: 5000);
        Assert.DoesNotContain(Cards(), static card => card.IsLocked);
        Assert.DoesNotContain(Map.Object.AllInChildren<Picture>(), static icon => icon.Source == Tervin.Trellan.Look.Icons.Load("lock"));
    }

    // So late, the cards of the first countries are used again for those in sight.
    [Fact]
    public void What_lies_behind_here_and_ahead_differs_in_colour_also_on_a_long_map()
    {
        Open(level: 505);
        var colours = Map.Object.AllInChildren<ExploreCountryCard>().Select(static card => card.Object.GetInChildren<Button>()!.Get<Shape>()!.Color);
        Assert.Equal(3, colours.Distinct().Count());
    }

    public void Dispose() => _program.Dispose();

    static ExploreLocationCard[] Cards() => [.. Map.Object.AllInChildren<ExploreLocationCard>()];

    static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();

    void Open(int level)
    {
        _program.Host.Run(3);
        Get<ProgressTracker>().SkipToLevel(level);
        Get<SceneLoader>().Load(Scene.Menu, skipTransition: true);
        _program.Host.Run(1);
        Get<ExploreViewController>().Open(forceOpen: true, queuePriority: 0);
        _program.Host.Run(1);
    }
}
