/*
 * Simulates a player's life with the program, so that what it reports can be compared with what
 * really happened. Live plays days made of sessions, Play runs levels with ads and purchases, and
 * Leave lets hours pass. Restart closes or kills the program and opens it again, and a proper
 * close is also when the report files are read into Summaries and Milestones. Paid and Kills are
 * counted here, independently of the reports.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Platform.Store;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;

namespace Velk.Tests.Sdk;

/// <summary>
/// A player's days as the makers learn of them: levels, banners, ads between levels and videos for a reward, now and then a purchase,
/// and the nights. The program is closed every few days, or killed.
/// </summary>
sealed class ReportedYear : IDisposable
{
    const string Settings = """
        QZL_banner_config∫{"min_level": 0}
        QZL_inter_config∫{"default": 20}
        """;

    static readonly ScreenInternal Level = new("Game");

    static readonly TervinProduct[] Products =
    [
        new("coins", ProductType.Consumable, 1.99f, static () => { }),
        new("chest", ProductType.Consumable, 9.99f, static () => { }),
    ];

    /// <summary>
    /// Every decision comes from this seeded generator, so adding, removing or reordering a draw
    /// changes the life that a seed stands for.
    /// </summary>
    readonly Random _random;
    readonly TestScreen _screen = new();
    readonly ProgramRun _run;

    public ReportedYear(int seed)
    {
        _random = new Random(seed);
        _run = new ProgramRun(beforeStart: Prepare);
        Open();
    }

    /// <summary>What the player has agreed to pay.</summary>
    public double Paid { get; private set; }

    public int Kills { get; private set; }

    /// <summary>Every report about a milestone, from all files, as often as it was sent.</summary>
    public List<string> Milestones { get; } = [];

    public List<string> Summaries { get; } = [];

    /// <param name="killsInstead">Whether the program never gets to say good-bye.</param>
    public void Live(int days, bool killsInstead = false)
    {
        // Sessions count down, so number 1 is the last of the day and is followed by a night of 10
        // hours; the others are followed by 1 to 4 hours.
        for (var day = 0; day < days; day++)
        {
            for (var session = _random.Next(1, 4); session > 0; session--)
            {
                Play(killsInstead);
                Leave(TimeSpan.FromHours(session == 1 ? 10 : _random.Next(1, 5)));
            }
            if (killsInstead ? _random.Next(2) == 0 : _random.Next(4) == 0)
                Restart(killsInstead);
        }
        // What is paid later arrives.
        _run.Host.Run(LocalStore.PaymentTime + 1);
    }

    /// <summary>Reads what has been reported until now, and goes on.</summary>
    public void Restart(bool kills = false)
    {
        // A kill skips both the closing and the reading, so the report files wait for the next
        // proper close.
        if (kills)
        {
            Kills++;
        }
        else
        {
            _run.Host.Close();
            foreach (var report in (string[])["analytics.log", "attribution.log", "social.log"])
                Read(report);
        }
        _run.CutPower();
        Open();
    }

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// Uses _screen, which exists before the constructor's body runs, but not _run, which is not
    /// yet assigned while the ProgramRun is being created.
    /// </summary>
    void Prepare()
    {
        Resources.Register(nameof(QuasselData), Desktop.Milestones.AddTo(new QuasselData
        {
            ApplovinAndroidBannerAdUnitId = "banner",
            ApplovinAndroidInterstitialAdUnitId = "interstitial",
            ApplovinAndroidRewardedAdUnitId = "rewarded",
        }));
        Resources.Register(nameof(ResourceData), new ResourceData { Canvas = new Template<Canvas>("Canvas"), LoadingBlocker = new Template<Shape>("Blocker") });
        Resources.Register("QuasselRemoteDefaults", Settings);
        AdNetwork.SetPrice("banner", 0.0004);
        AdNetwork.SetPrice("rewarded", 0.012);
        AdNetwork.Screen = _screen;
        LocalStore.Customer = Pay;
    }

    /// <summary>
    /// Needed after each start, because products and banner have to be set up again in the new run.
    /// </summary>
    void Open()
    {
        Scenes.Load("Second");
        _run.Host.Run(3);
        Purchaser.Init(Products);
        Ads.Banner.Show();
    }

    /// <summary>
    /// The price counts as soon as the player agrees, even for the third of purchases that are paid
    /// later. That is why Live ends by running past the payment time.
    /// </summary>
    void Pay(StoreProduct product, Action<StoreAnswer> answered)
    {
        Paid += Products.Single(known => known.Id == product.Id).UsdPrice;
        answered(_random.Next(3) == 0 ? StoreAnswer.PayLater : StoreAnswer.Buy);
    }

    void Play(bool killsAtTheTill)
    {
        for (var level = _random.Next(1, 6); level > 0; level--)
        {
            var seconds = _random.Next(5, 25);
            _run.Host.Run(seconds);
            Analytics.LogLevelEndEvent("Normal", UserData.GetProgress() + 1, success: true, duration: seconds);
            UserData.SetProgress(UserData.GetProgress() + 1);
            // One level in four ends with a video for a reward, the others with an ad between
            // levels.
            if (_random.Next(4) == 0)
                Ads.RewardedVideo.Show(Level, "coins");
            else
                Ads.Interstitial.Show(Level, "level_end");
            _run.Host.Run(_random.Next(1, 4));
            _screen.Close(wasWatched: true);
            // One level in 25 on average goes on to a purchase.
            if (_random.Next(25) > 0)
                continue;
            Purchaser.BuyProduct(Products[_random.Next(Products.Length)].Id, null);
            // In a life with kills, about half of the purchases are followed by one, after 0 to 87
            // frames.
            if (!killsAtTheTill || _random.Next(2) == 0)
                continue;
            // Before, while or after the goods arrive.
            _run.Host.Frames(_random.Next(4) * _random.Next(30));
            Restart(kills: true);
        }
    }

    void Leave(TimeSpan time)
    {
        _run.Host.Pause(true);
        _run.Host.Skip(time);
        _run.Host.Pause(false);
        _run.Host.Run(6);
        // Whoever comes back may be met by an ad.
        _screen.Close(wasWatched: true);
    }

    void Read(string report)
    {
        var file = Path.Combine(_run.Folder, report);
        // Cuts off everything up to the first space, so the comparisons start at the report's own
        // words; a line without a space stays whole.
        foreach (var line in File.ReadLines(file).Select(static line => line[(line.IndexOf(' ') + 1)..]))
        {
            if (line.StartsWith("event Session_Summary value", StringComparison.Ordinal))
                Summaries.Add(line);
            else if (line.Contains("_Reached_", StringComparison.OrdinalIgnoreCase) || line.Contains("first_iap", StringComparison.Ordinal))
                Milestones.Add($"{report} {line.Trim()}");
        }
        // The file is deleted once read, so that no line is counted again after the next close.
        File.Delete(file);
    }

    /// <summary>The sum of one value over all summaries.</summary>
    public double SumOf(string value) => Summaries.Sum(summary =>
        double.Parse(summary.Split(' ').Single(pair => pair.StartsWith($"{value}=", StringComparison.Ordinal))[(value.Length + 1)..], CultureInfo.InvariantCulture));
}
