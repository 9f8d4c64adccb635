/*
 * Checks the way of a link into the program: how it is split into a path and parameters, how long
 * the latest one is kept for late listeners, and how a shortcut's link arrives as an intent. The
 * parser is called directly; the other tests start a ProgramRun, send links in through App.Ask and
 * move the time on by hand.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Platform.Android;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class LinkTests
{
    /// <summary>
    /// A repeated name keeps its last value, so x=1&amp;x=2 gives x=2, and y, which has no equals
    /// sign, is dropped. A value ends at a second equals sign or question mark, and %20 stays
    /// undecoded.
    /// </summary>
    [Theory]
    [InlineData("velk://store_event?name=summer", "path=store_event name=summer")]
    [InlineData("velk://level?x=1&x=2&y&z=a=b", "path=level x=2 z=a")]
    [InlineData("velk://a?x=%20?y=1", "path=a x=%20")]
    [InlineData("velk://", "")]
    public void A_link_is_a_path_with_parameters(string link, string expected) =>
        Assert.Equal(expected, string.Join(' ', DeeplinkManager.Parse(link).Select(static pair => $"{pair.Key}={pair.Value}")));

    [Fact]
    public void The_latest_link_waits_ten_minutes_for_its_listeners()
    {
        using var run = new ProgramRun();
        var heard = new List<string>();
        DeeplinkManager.AddListener((string link) => heard.Add("scene " + link));
        DeeplinkManager.AddPersistentListener((string link) => heard.Add("always " + link));
        App.Ask("velk://one");
        // Loading a scene drops the listener added with AddListener, so only the persistent one
        // hears the second link.
        Scenes.Load("Second");
        run.Host.Run(500);
        App.Ask("velk://two");
        App.Ask("notice:no link");
        Assert.Equal(["scene velk://one", "always velk://one", "always velk://two"], heard);

        run.Host.Run(590);
        DeeplinkManager.AddListener((string link) => heard.Add("late " + link));
        Assert.Equal("late velk://two", heard[^1]);
        run.Host.Run(20);
        DeeplinkManager.AddListener((string link) => heard.Add("too late " + link));
        Assert.Equal("late velk://two", heard[^1]);
    }

    [Fact]
    public void Shortcuts_keep_their_icons_and_tell_what_they_were_used_for()
    {
        using var red = Dot(SKColors.Red);
        using var blue = Dot(SKColors.Blue);
        NamedIcon[] icons = [new("red", red), new("blue", blue)];
        using var run = new ProgramRun(beforeStart: () =>
            Resources.Register(nameof(DeveloperData), new DeveloperData { QuickActionIcons = icons, QuickActionURLScheme = "velk://shortcut" }));
        QuickActionManager.AddQuickAction(new QuickAction("Hint", "Show me a word", "hint", "blue"));
        var file = QuickActionManager.GetQuickAction("hint")!.iconPath;
        Assert.True(File.Exists(file));

        // The list of icons may change its order.
        Array.Reverse(icons);
        // The blue icon was second in the list and is now first, so it must be found by its name,
        // not its place.
        run.Restart();
        Assert.Same(blue, QuickActionManager.GetQuickAction("hint")!.icon);
        Assert.Empty(run.SdkLines(LogKind.Error));

        App.Ask("velk://shortcut?quickAction=hint");
        var intent = "";
        QuickActionManager.AddQuickActionListener(heard => intent = heard);
        Assert.Equal("hint", intent);

        QuickActionManager.RemoveAllQuickActions();
        Assert.Empty(AppShortcuts.Urls);
        Assert.False(File.Exists(file));
        run.Restart();
        Assert.Null(QuickActionManager.GetQuickAction("hint"));
    }

    static SKImage Dot(SKColor color)
    {
        using var bitmap = new SKBitmap(1, 1);
        bitmap.Erase(color);
        return SKImage.FromBitmap(bitmap);
    }
}
