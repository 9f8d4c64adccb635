/*
 * Starts whole games with different phone regions and follows the privacy question from the first
 * start to a later change in the settings. Faults and delays of the asking platform are set in
 * BeforeFirstPicture, which comes before the question and runs again on each restart. Two kinds of
 * question occur, the game's own DefaultGdprPopup and the platform's Cover, and Answer deals with
 * whichever is shown. The results are read from the active scene, from App.IsHeld, from the stored
 * consent and from the log, where Starts counts the starts of the ad network.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Settings;
using Tervin.Trellan.StandIns;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

public sealed class PrivacyTests
{
    /// <summary>Where there is no question, where it is answered with yes or no, and where the platform that asks fails in some way.</summary>
    [Theory]
    [InlineData("", "", null, null)]
    [InlineData("US", "", null, true)]
    [InlineData("US-CA", "", true, true)]
    [InlineData("US-CA", "", false, false)]
    [InlineData("IE", "", true, true)]
    [InlineData("IE", "", false, true)]
    [InlineData("IE", "offline", null, true)]
    [InlineData("IE", "cannot load", null, true)]
    [InlineData("IE", "cannot ask", null, true)]
    [InlineData("IE", "slow", true, true)]
    [InlineData("IE", "late", null, true)]
    public void The_game_begins_and_the_ads_start_once_after_the_question(string phone, string fault, bool? answer, bool? consent)
    {
        var definition = Composition.Create(phone);
        definition.BeforeFirstPicture.Add(() =>
        {
            ConsentPlatform.LoadFault = fault == "cannot load" ? "test" : null;
            ConsentPlatform.ShowFault = fault == "cannot ask" ? "test" : null;
            // Five seconds still fit into the six that run before an answer is given, so "slow"
            // gets its question. Fifteen are too many: "late" expects the game to go on without
            // one, and the 26 seconds of that case also cover the moment when the form arrives.
            ConsentPlatform.LoadTime = fault switch { "slow" => 5, "late" => 15, _ => 0 };
        });
        using var program = new HeadlessProgram(definition, new AppOptions { IsOnline = fault != "offline" });
        program.Host.Run(6);
        if (answer is { } isAllowed)
        {
            // There is no way past the question.
            program.Host.Press(Key.Escape);
            // Twenty more seconds show that waiting does not help either: the loader stays and no
            // ads start until there is an answer.
            program.Host.Run(20);
            Assert.Equal(("Loader", 0), (Scenes.Active.Name, Starts(program)));
            Answer(program, isAllowed);
            program.Host.Run(1);
        }
        program.Host.Run(20);

        // The count must be exactly 1, so a second start of the ads fails here just as a missing
        // one does.
        Assert.Equal(("Game", 1), (Scenes.Active.Name, Starts(program)));
        // Without an expected value the flag has to be true. For IE it is true even after a no;
        // there the answer itself is read from IABTCF_TCString, as the settings test does.
        Assert.Equal(consent ?? true, AdNetwork.HasConsent);
        Assert.False(App.IsHeld);
    }

    /// <summary>A yes holds for good; a no is asked about again in California, and is what the switches then say.</summary>
    [Theory]
    [InlineData("US-CA", true, false)]
    [InlineData("US-CA", false, true)]
    [InlineData("IE", true, false)]
    [InlineData("IE", false, false)]
    public void An_answer_is_remembered_and_can_be_changed_in_the_settings(string phone, bool isAllowed, bool asksAgain)
    {
        using var program = new HeadlessProgram(Composition.Create(phone));
        program.Host.Run(4);
        Answer(program, isAllowed);
        program.Host.Run(4);

        program.Restart();
        program.Host.Run(4);
        Assert.Equal(asksAgain, Scenes.Find<DefaultGdprPopup>() != null);
        if (asksAgain)
        {
            // The popup that asks again shows the remembered no. Saving it unchanged is enough to
            // go on to the menu.
            Assert.False(Scenes.Find<DefaultGdprPopup>()!.HasConsent);
            Scenes.Find<DefaultGdprPopup>()!.Save();
            program.Host.Run(4);
        }
        Assert.Equal("Menu", Scenes.Active.Name);

        // Left without an answer, everything stays as it was, and one can come back.
        for (var i = 0; i < 2; i++)
        {
            Assert.True(PrivacyManager.HasPrivacyView);
            PrivacyManager.ReopenPrivacyView();
            program.Host.Run(1);
            Assert.True(App.IsHeld);
            program.Host.Press(Key.Escape);
            program.Host.Run(1);
            Assert.Equal(("Menu", false), (Scenes.Active.Name, App.IsHeld));
        }
        PrivacyManager.ReopenPrivacyView();
        program.Host.Run(1);
        if (Scenes.Find<DefaultGdprPopup>() is { } popup)
        {
            Assert.Equal(isAllowed, popup.HasConsent);
            // Both switches flip together, so a remembered yes turns into Denied and a remembered
            // no into Consented.
            popup.ToggleBoth();
            popup.Save();
            Assert.Equal(isAllowed ? ConsentStatus.Denied : ConsentStatus.Consented, GdprManager.GetStatus());
            // Those who show ads already hear of it at once.
            Assert.Equal(!isAllowed, AdNetwork.HasConsent);
        }
        else
        {
            Answer(program, !isAllowed);
            Assert.Equal(!isAllowed, ConsentText.AllowsAll(Preferences.GetText("IABTCF_TCString")));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_started_without_a_network_or_form_can_change_the_answer_once_it_is_back(bool isReachable)
    {
        // The callback below captures this variable and runs at each start, so setting it to false
        // before Restart changes what the second start finds.
        var isOnline = true;
        var definition = Composition.Create("IE");
        definition.BeforeFirstPicture.Add(() =>
        {
            // With isReachable true the network is there and only the form fails to load; with
            // false both are missing. Either way the settings must answer with NoConnectionPopup.
            Network.IsReachable = isOnline || isReachable;
            ConsentPlatform.LoadFault = isOnline ? null : "test";
        });
        using var program = new HeadlessProgram(definition);
        program.Host.Run(4);
        Answer(program, isAllowed: true);
        program.Host.Run(4);
        isOnline = false;
        program.Restart();
        program.Host.Run(6);
        Scenes.Find<Viewer>()!.SendEvent(new SettingsOpenCommand());
        program.Host.Run(1);
        program.Host.Tap(Scenes.Find<SettingsView>()!.Object.AllInChildren<Button>().Single(static link => link.Object.GetInChildren<Label>()?.Text == "Your privacy"));
        program.Host.Run(4);
        Assert.NotNull(Scenes.Find<NoConnectionPopup>());

        // Both obstacles are removed while the game runs, without another restart, so the form has
        // to be loaded again within this run.
        Network.IsReachable = true;
        ConsentPlatform.LoadFault = null;
        program.Host.Run(6);
        PrivacyManager.ReopenPrivacyView();
        program.Host.Run(1);
        Assert.NotNull(Scenes.Find<Cover>());
    }

    /// <summary>
    /// Counts log lines, since the start of the ad network leaves its trace there. A change of that
    /// wording would turn the count into 0.
    /// </summary>
    static int Starts(HeadlessProgram program) => program.Lines.Count(static line => line.Text.Contains("Instance created: MaxInterpreterLocal", StringComparison.Ordinal));

    static void Answer(HeadlessProgram program, bool isAllowed)
    {
        if (Scenes.Find<DefaultGdprPopup>() is { } own)
        {
            if (!isAllowed)
                own.ToggleBoth();
            own.Save();
        }
        else
        {
            // On the platform's page the buttons are told apart by their order only: the first one
            // agrees, the second one refuses.
            program.Host.Tap(Scenes.Find<Cover>()!.Object.AllInChildren<Button>()[isAllowed ? 0 : 1]);
        }
    }
}
