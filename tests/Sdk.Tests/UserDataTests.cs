/*
 * Checks what is kept about a player: ad-free and pro time, progress, play time, gifts for
 * returning and the player's id. Start builds a program with a chosen clock on the shared _folder,
 * so a test can end one program and begin another days later with the same stored data. _heard
 * collects what listeners are told. _analytics collects events across all starts of a test, so a
 * count there covers every program run so far.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class UserDataTests : IDisposable
{
    /// <summary>
    /// A fixed moment in UTC lets the tests state the stored end dates as plain text.
    /// </summary>
    static readonly DateTime Noon = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;
    readonly RecordedAnalytics _analytics = new();
    readonly List<string> _heard = [];

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Days_without_ads_add_up_and_end()
    {
        using var run = Start(Noon);
        UserData.AddNoAdsStatusListener(isOn => _heard.Add($"no ads {isOn}"));

        // 3 + 2 days from June 15 end on June 20. The negative number changes neither the end nor
        // the reason. The number behind the bar goes with the reason: 1 after Reengagement, 0 in
        // the offline test, which names none.
        UserData.SetTempNoAds(3);
        UserData.SetTempNoAds(2, NoAdsReason.Reengagement);
        UserData.SetTempNoAds(-9);
        Assert.Equal("06/20/2026 12:00:00|1", Preferences.GetText("QZL.TempNoAds"));
        Assert.Equal(NoAdsReason.Reengagement, UserData.GetTempNoAdsReason());

        // The first program must end before the next opens the same folder. The using declaration
        // disposes it once more at the end of the method, so a second Dispose must do no harm.
        run.Dispose();
        // Starts 30 seconds before the end, so 41 seconds of play pass it by 11.
        using var later = Start(Noon.AddDays(5).AddSeconds(-30));
        Assert.True(UserData.HasNoAds());
        later.Host.Run(41);
        Assert.False(UserData.HasNoAds());
        Assert.Equal(["no ads True"], _heard);
    }

    [Fact]
    public void A_start_with_the_clock_ahead_does_not_end_them_for_good()
    {
        using (Start(Noon))
            UserData.SetTempNoAds(3);
        // To this clock the days are over, but the stored end must remain, because the next start
        // has the right time again.
        using (Start(Noon.AddYears(1)))
            Assert.False(UserData.HasNoAds());

        using var run = Start(Noon.AddDays(1));
        Assert.True(UserData.HasNoAds());
    }

    [Fact]
    public void Days_granted_offline_wait_for_network_time_and_the_wait_counts()
    {
        using (Start(Noon, isOnline: false))
        {
            UserData.SetTempNoAds(3);
            UserData.SetTempPro(1);
            Assert.False(UserData.HasNoAds());
        }

        using var run = Start(Noon.AddDays(2.5));
        // The grant counts from when it was made: June 15 plus 3 days ends on June 18 at noon,
        // half a day after this start. The single day of pro had already run out while waiting.
        Assert.Equal("06/18/2026 12:00:00|0", Preferences.GetText("QZL.TempNoAds"));
        Assert.False(UserData.HasPro());
        Assert.False(Preferences.Has("QZL.TempNoAds.Pending") || Preferences.Has("QZL.TmpPro.Pending"));
    }

    [Fact]
    public void A_grant_is_applied_once_even_if_a_listener_fails_with_it()
    {
        // In development builds failures of listeners are raised again.
        using var run = Start(Noon, isOnline: false, isDevelopment: true);
        UserData.AddProStatusListener(_ => throw new InvalidOperationException());
        UserData.SetTempPro(2);
        UserData.SetTempPro(2);

        run.Host.Run(60);
        Network.IsReachable = true;
        run.Host.Run(60);

        // Two grants of 2 days make 4. If the failing listener caused a grant to be applied again,
        // the end would be days later, far outside the three minutes allowed for the time played
        // offline.
        Assert.Equal(Noon.AddDays(4), DateTime.Parse(Preferences.GetText("QZL.TmpPro"), CultureInfo.InvariantCulture), TimeSpan.FromMinutes(3));
    }

    [Fact]
    public void Pro_includes_playing_without_ads()
    {
        using var run = Start(Noon);
        UserData.AddProStatusListener(isOn => _heard.Add($"pro {isOn}"));
        UserData.AddNoAdsStatusListener(isOn => _heard.Add($"no ads {isOn}"));
        UserData.AddNoAdsPermanentStatusListener(isOn => _heard.Add($"for good {isOn}"));

        // Listeners hear only real changes. SetNoAds tells just "for good", as pro had already
        // removed the ads, and RevokeNoAds leaves them off for the same reason. Only the end of
        // pro brings them back.
        UserData.SetPro();
        UserData.SetNoAds();
        UserData.RevokeNoAds();
        UserData.RevokePro();

        Assert.Equal(["pro True", "no ads True", "for good True", "for good False", "pro False", "no ads False"], _heard);
    }

    [Fact]
    public void Progress_only_rises_and_ends_with_the_last_level()
    {
        using var run = Start(Noon);
        UserData.AddProgressListener(progress => _heard.Add($"{progress}"));
        UserData.AddLastLevelReachedListener(() => _heard.Add("last"));
        UserData.SetLastLevel(9);

        // The repeated 5 and the lower 3 are ignored. Reaching 9, the last level, is told as
        // "last" and not as progress, and 10 neither tells anything nor raises the progress above
        // 9.
        foreach (var progress in new[] { 5, 5, 3, 8, 9, 10 })
            UserData.SetProgress(progress);

        Assert.Equal(["5", "8", "last"], _heard);
        Assert.Equal(9, UserData.GetProgress());
    }

    [Fact]
    public void The_first_play_is_reported_in_twelve_growing_steps()
    {
        using var run = Start(Noon);
        var ticks = new List<int>();
        for (var second = 1; second <= 300; second++)
        {
            run.Host.Run(1);
            // At most one tick is noted per second. Since the last must fall between 200 and 205,
            // the rest of the 300 seconds shows that no more follow.
            if (_analytics.Lines.Count(line => line.StartsWith("activity_tick")) > ticks.Count)
                ticks.Add(second);
        }

        Assert.Equal(12, ticks.Count);
        Assert.InRange(ticks[0], 10, 11);
        Assert.InRange(ticks[^1], 200, 205);
    }

    [Fact]
    public void Who_comes_back_after_a_month_plays_without_ads_for_a_while()
    {
        const string Settings = """{"enabled":true,"min_inactive_days":30,"no_ads_days":2}""";
        using (Start(Noon, gift: Settings))
            Assert.False(UserData.HasNoAds());
        using (Start(Noon.AddDays(29), gift: Settings))
            Assert.False(UserData.HasNoAds());

        // Inactivity counts from the latest start, not the first: 60 - 29 = 31 days, which reaches
        // the 30 required, while the 29 days before did not.
        using (Start(Noon.AddDays(60), gift: Settings))
        {
            Assert.Equal(NoAdsReason.Reengagement, UserData.GetTempNoAdsReason());
            // The gift was granted during the start, before this listener existed, so a late
            // listener must be told at once.
            ReengagementManager.AddReengagementGrantedListener(() => _heard.Add("gift"));
        }
        Assert.Equal(["gift"], _heard);
        Assert.Contains("reengagement_granted inactive_days=31 no_ads_days=2", _analytics.Lines);

        // Only 10 days have passed since the last start, and the 2 days of the gift are long over.
        using (Start(Noon.AddDays(70), gift: Settings))
            Assert.False(UserData.HasNoAds());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_paid_for_a_game_without_ads_needs_no_gift_for_coming_back(bool isMember)
    {
        const string Settings = """{"enabled":true,"no_ads_days":2}""";
        using (Start(Noon, gift: Settings))
        {
            // Either purchase must be enough on its own to rule out the gift, although 60 days
            // pass before the next start.
            if (isMember)
                UserData.SetPro();
            else
                UserData.SetNoAds();
        }

        using (Start(Noon.AddDays(60), gift: Settings))
            Assert.DoesNotContain(_analytics.Lines, static line => line.StartsWith("reengagement_granted"));
    }

    [Fact]
    public void A_new_player_gets_an_id_and_keeps_it()
    {
        string? id;
        using (var run = Start(Noon))
        {
            run.Host.Frames(2);
            id = UserIdentification.GetID();
            Assert.False(UserIdentification.IsRequesting() || UserIdentification.IsVerified());
            Assert.Single(_analytics.Lines, $"user_id_set id={id} source=new");
        }
        using (Start(Noon.AddDays(1)))
            Assert.Equal(id, UserIdentification.GetID());
        Assert.True(Guid.TryParseExact(id, "D", out _));
        // The list covers both programs, so a single line shows that the second start took the
        // stored id and did not report it as new.
        Assert.Single(_analytics.Lines, line => line.StartsWith("user_id_set"));
    }

    /// <summary>
    /// A GUID from the cloud replaces the player's own id. "someone" is not a GUID, so the own id
    /// is confirmed and written to the cloud instead. With null the cloud cannot be read, and the
    /// own id stays unverified and is not saved there.
    /// </summary>
    [Theory]
    [InlineData("0A3F6E1C-5B1D-4C58-9C0E-0123456789AB", "cloud", null)]
    [InlineData("someone", "own", "own")]
    [InlineData(null, "own, unverified", null)]
    public void The_cloud_confirms_the_id_or_replaces_it(string? cloudId, string expected, string? saved)
    {
        using var run = Start(Noon);
        run.Host.Frames(2);
        var service = new CloudIdentification { CloudId = cloudId };
        UserIdentification.AddUserIDListener((id, isVerified) => _heard.Add((id == cloudId ? "cloud" : "own") + (isVerified ? "" : ", unverified")));

        service.CheckID();
        run.Host.Frames(2);

        Assert.Equal([expected], _heard);
        Assert.Equal(saved == null ? cloudId : service.ID, service.CloudId);
        Assert.False(service.IsRequesting);
    }

    ProgramRun Start(DateTime now, bool isOnline = true, bool isDevelopment = false, string? gift = null) =>
        new(isDevelopment, isOnline, _folder, now, () =>
        {
            // Set before the program begins, so that events of the start itself, such as
            // reengagement_granted, are caught too.
            Analytics.Instance = _analytics;
            if (gift != null)
                RemoteConfigPanel.ModifiedParametersDict["QZL_reengagement_config"] = gift;
        });

    /// <summary>
    /// Plays the cloud in memory and answers at once. The shared id is empty and never verified, so
    /// the outcome depends on CloudId alone; null there makes reading fail.
    /// </summary>
    sealed class CloudIdentification : BaseUserIdentification
    {
        public string? CloudId { get; set; }

        public override void Authenticate(Action<bool> callback) => callback(true);

        protected override void GetNativeId(Action<string> callback) => callback("");

        protected override void SetSharedId(string id)
        {
        }

        protected override string GetSharedId() => "";

        protected override bool IsSharedVerified() => false;

        protected override void SetSharedVerified()
        {
        }

        protected override void CheckCloudId()
        {
            if (CloudId == null)
                OnCloudRetrieveFailed();
            else
                OnCloudRetrieveSucceeded(CloudId);
        }

        protected override void SetCloudId(string id)
        {
            // Stored before success is reported, so the test can compare CloudId with the id that
            // the service kept.
            CloudId = id;
            OnCloudSaveSucceeded();
        }

        protected override void SetAuthStatus() => SetAuth(AuthStatus.Authenticated);
    }
}
