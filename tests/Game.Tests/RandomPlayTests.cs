using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Texts;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

/// <summary>What nobody would think of trying.</summary>
public sealed class RandomPlayTests
{
    const int Actions = 400;

    static readonly string[] Forbidden = ["DeleteAccountButton", "DeleteMyAccountText"];

    [Theory]
    [InlineData(1, 22)]
    [InlineData(2, 57)]   // a bonus round waits
    [InlineData(106, 75)]   // somebody leaves while a butterfly is on its way
    [InlineData(35, 300, "Arabic", "ar-SA", "Asia/Riyadh")]   // other digits, another sign before negative numbers, another calendar
    public void However_somebody_taps_about_nothing_fails(int seed, int level, string language = "English", string culture = "", string zone = "UTC")
    {
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        var random = new Random(seed);
        var definition = Composition.Create();
        definition.BeforeFirstPicture.Insert(0, () =>
        {
            Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
            Preferences.Set("firstrun", 1);
            Preferences.Set("level", level);
            Preferences.Set("language", language);
        });
        using var program = new HeadlessProgram(definition);
        program.Host.Run(3);

        var loose = new HashSet<string>();
        for (var i = 0; i < Actions; i++)
        {
            Act(program.Host, random);
            // Mostly in the middle of whatever moves, sometimes after it.
            program.Host.Frames(random.Next(random.Next(4) == 0 ? 120 : 12));
            loose.UnionWith(Shown<Label>().Select(static label => label.Text).Where(HasLooseLetters));
        }
        // What was stored can be read again.
        program.Restart();
        program.Host.Run(3);

        var faults = string.Join('\n', program.Lines.Where(line => line.Kind is LogKind.Error or LogKind.Exception));
        Assert.True(faults == "", faults);
        Assert.Empty(loose);
    }

    /// <summary>Whether Arabic stands there as it is typed: on labels, each letter has a form that joins the next.</summary>
    static bool HasLooseLetters(string text) => text.Any(static letter => letter is >= '\u0620' and <= '\u064A');

    static IEnumerable<T> Shown<T>() where T : Component => Scenes.Active.Roots.Concat(Scenes.Kept.Roots).SelectMany(static root => root.AllInChildren<T>());

    internal static void Act(HeadlessHost host, Random random)
    {
        switch (random.Next(10))
        {
            case 0:
                host.Press(Key.Escape);
                break;
            case 1:
                host.Pause(true);
                host.Frames(random.Next(3));
                host.Pause(false);
                break;
            case 2:
                host.Focus(false);
                host.Frames();
                host.Focus(true);
                break;
            default:
                var buttons = Shown<Button>().Where(MayPress).ToList();
                if (buttons.Count > 0)
                    host.Tap(buttons[random.Next(buttons.Count)]);
                break;
        }
    }

    static bool MayPress(Button button) =>
        button.IsActive && button.IsInteractable() && !Forbidden.Any(key => button.Object.GetInChildren<Label>()?.Text == LabelLocalizationExtensions.Shape(Localization.GetText(key)));
}
