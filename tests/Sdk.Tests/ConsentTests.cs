using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Platform.Android;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class ConsentTests
{
    [Theory]
    [InlineData(true, "", true)]
    [InlineData(false, ".YAAAAAAAAAA", true)]
    [InlineData(true, "cut", false)]
    public void The_stored_answer_says_when_and_through_whom_it_was_given(bool allowsAll, string rest, bool isReadable)
    {
        using var run = new ProgramRun();
        // The consent text counts time in tenths of a second, so 700 ms survive as 7 tenths. A
        // value such as 750 ms could not come back equal.
        var time = new DateTime(2026, 3, 1, 12, 30, 0, DateTimeKind.Utc).AddMilliseconds(700);
        var text = ConsentText.Write(allowsAll, time);
        Assert.Equal(allowsAll, ConsentText.AllowsAll(text));

        // Each character holds 6 bits. Nine characters are 54 bits, which end inside the time of
        // the last update (bits 42 to 77) and before the CMP id, so neither can be read. A further
        // segment after a dot changes nothing.
        Preferences.Set("IABTCF_TCString", rest == "cut" ? text[..9] : text + rest);
        Assert.Equal(isReadable ? (time, 300L) : (null, null), (TCStringParser.GetTCStringLastUpdateTime(), TCStringParser.GetCMPId()));
    }

    [Fact]
    public void A_program_without_ads_tells_once_what_it_reports_and_starts_no_network()
    {
        // Both rounds use this folder, so the second start is no longer a new player's.
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        foreach (var isNew in (bool[])[true, false])
        {
            using var run = new ProgramRun(folder: folder, beforeStart: static () =>
                Resources.Register(nameof(ResourceData), new ResourceData { AdsAvailable = false, PrivacyPopup = new Template<Canvas>("Notice") }));
            run.Host.Run(2);
            // The notice is there on the first start only. ClosePopup is called in both rounds, so
            // it must also bear that nothing is open.
            Assert.Equal(isNew, Scenes.Find<Canvas>() != null);
            PrivacyNoticeManager.ClosePopup();
            run.Host.Run(2);
            // Null, not false: the network was never told an answer in either round.
            Assert.Null(AdNetwork.HasConsent);
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Where the system asks, the game waits for its answer, and whoever refuses is reminded after an ad, five levels apart.</summary>
    [Fact]
    public void A_system_that_asks_is_waited_for_and_a_no_leads_to_reminders()
    {
        var system = new AskingSystem();
        using var run = new ProgramRun(beforeStart: () =>
        {
            // A key and its value are parted by ∫. These numbers decide which levels bring a
            // reminder further down.
            Resources.Register("QuasselRemoteDefaults", """QZL_tracking_enable_popup∫{"start_level": 10, "start_inter_count": 0, "interval": 5, "stop_level": 100}""");
            Resources.Register(nameof(ResourceData), new ResourceData { Canvas = new Template<Canvas>("Overlay"), PreATTPopups = [new Template<DefaultATTPopup>("Explanation")] });
            DeveloperData.Instance.PreATTPopupActive = true;
            NativeConsentManager.Instance = system;
        });
        run.Host.Run(8);
        // However long the run, the request counts as the first one until the system has answered.
        Assert.True(PrivacyManager.IsFirstRequest);
        Scenes.Find<DefaultATTPopup>()!.Continue();
        // Answer is null until the SDK has asked through NativeConsentOptIn, so this line also
        // fails if Continue did not lead to the system's question.
        system.Answer!(AuthorizationStatus.Denied);
        run.Host.Run(1);
        Assert.Null(Scenes.Find<DefaultATTPopup>());
        Assert.False(PrivacyManager.IsFirstRequest);

        var reminder = new Reminder();
        NativeConsentBeggar.Instance = reminder;
        // Level 9 lies below start_level 10. Level 12 brings the first reminder, 14 is only two
        // levels later, 17 is the full interval of 5 later, and 120 lies beyond stop_level 100.
        foreach (var level in (int[])[9, 12, 14, 17, 120])
        {
            UserData.SetProgress(level);
            AdCallbacks.TellInterstitialDismissed();
        }
        Assert.Equal([12, 17], reminder.Levels);

        // Whoever comes back from the settings with a yes is left in peace.
        reminder.GoToSettings!();
        run.Host.Pause(true);
        // The answer changes while the game is paused, as it does when the player is away in the
        // settings, so the SDK can learn of it only on its return.
        system.Status = AuthorizationStatus.Authorized;
        run.Host.Pause(false);
        run.Host.Frames();
        Assert.False(AppPauseTracker.IsPaused);
    }

    /// <summary>There is no way past it but the store, so there must be one. It comes at once, or at the end of the journey.</summary>
    [Theory]
    [InlineData("QZL_force_update∫2", "https://example.com", true)]
    [InlineData("QZL_force_update∫2", "", false)]
    [InlineData("QZL_last_level_update∫true", "https://example.com", true)]
    [InlineData("", "https://example.com", false)]
    public void A_new_version_is_announced_only_with_a_way_to_it(string config, string store, bool isAnnounced)
    {
        using var run = new ProgramRun(beforeStart: () =>
        {
            Resources.Register("QuasselRemoteDefaults", config);
            Resources.Register(nameof(ResourceData), new ResourceData { BuildStore = Store.PlayStore, ForceUpdateImmediate = new Template<Canvas>("Update") });
            QuasselData.Instance.StoreWebHost = store;
            AppUpdates.IsAvailable = true;
        });
        // Told in every case, so that the row with QZL_last_level_update has its occasion. The
        // QZL_force_update rows do not depend on it.
        UserData.TellLastLevelReached();
        run.Host.Run(2);
        Scenes.Load("Second");
        run.Host.Run(1);
        Assert.Equal(isAnnounced, Scenes.Find<Canvas>() != null);
    }

    /// <summary>Every third start after the first shows the card, twice in all.</summary>
    [Fact]
    public void Another_game_is_promoted_every_few_starts_in_its_store()
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        var shown = new List<int>();
        for (var start = 1; start <= 12; start++)
        {
            // The run is disposed at the end of each round, also by way of continue, so each round
            // is a start of its own on the same folder.
            using var run = new ProgramRun(folder: folder, beforeStart: static () =>
            {
                Resources.Register("QuasselRemoteDefaults", """
                    QZL_ostrel_promotion_config∫{"active": true, "affiliate_links": ["https://example.com/game"], "cold_start_config": {"frequency": 3, "max_show_count": 2}}
                    """.Trim());
                Resources.Register(nameof(ResourceData), new ResourceData { BuildStore = Store.AppStore, OstrelPromotionPopup = new Template<Canvas>("Other") });
            });
            run.Host.Run(1);
            Scenes.Load("Second");
            run.Host.Run(1);
            if (Scenes.Find<Canvas>() == null)
                continue;
            shown.Add(start);
            OstrelPromotionManager.RedirectToStore();
            // Each run has its own list of opened addresses, and Single fails if the button opened
            // none or more than one.
            Assert.Equal("https://example.com/game", run.Host.Services.OpenedUrls.Single());
            OstrelPromotionManager.ClosePopup();
        }
        // Starts 1 to 3 and 5 to 7 pass without a card. In the same rhythm start 12 would be next,
        // and the loop runs that far to show that max_show_count 2 holds it back.
        Assert.Equal([4, 8], shown);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Plays a system that requires the prompt and leaves it open until the test calls Answer.
    /// </summary>
    sealed class AskingSystem : BaseNativeConsent
    {
        public AuthorizationStatus Status { get; set; }

        public Action<AuthorizationStatus>? Answer { get; private set; }

        public override AuthorizationStatus AuthorizationStatus => Status;

        public override bool PromptRequired => true;

        public override bool FlowCompleted => Status != AuthorizationStatus.NotDetermined;

        public override bool IsPopupShownBefore => true;

        public override void GetAdIdAsync(Action<string, bool, string>? callback) => callback?.Invoke("", false, "refused");

        /// <summary>
        /// Only keeps the callback. Status is set before the callback is called, so code that reads
        /// AuthorizationStatus from within it already sees the new answer.
        /// </summary>
        public override void NativeConsentOptIn(Action<AuthorizationStatus>? callback) => Answer = status =>
        {
            Status = status;
            callback!(status);
        };
    }

    /// <summary>
    /// Shows nothing, but notes the player's level at each reminder and keeps the way to the
    /// settings of the latest one.
    /// </summary>
    sealed class Reminder : BaseNativeConsentBeggar
    {
        public List<int> Levels { get; } = [];

        public Action? GoToSettings { get; private set; }

        public override void ShowEnableTrackingPopup(string title, string message, Action positiveCallback, Action negativeCallback)
        {
            Levels.Add(UserData.GetProgress());
            GoToSettings = positiveCallback;
        }
    }
}
