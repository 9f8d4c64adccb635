/*
 * The SDK's questions to a phone are answered here by a desktop host, and the tests check those
 * answers. Most start a ProgramRun, set the host's services, such as region, memory or model, and
 * then call the SDK. Resources and remote defaults go in through beforeStart, before the program
 * is up. Plain rules, such as tablet size or store name, are called directly with values and need
 * no run. ToldScreen replaces the dialog screen and notes what the player is told.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Runtime.ExceptionServices;
using Tervin.Engine;
using Tervin.Platform.Android;
using Tervin.Platform.Dialogs;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Native;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>What this computer answers when the SDK asks the phone.</summary>
public sealed class PhoneTests
{
    [Fact]
    public void Every_fact_about_the_device_is_known()
    {
        using var run = new ProgramRun();
        (run.Host.Services.IsDark, run.Host.SafeArea) = (true, new Rect(10, 20, 300, 600));
        // Saving also writes the preferences file, whose length is compared further down.
        Preferences.Set("IABTCF_TCString", "first");
        Preferences.Save();

        // A misspelt name shows only when it is called, and some callers go on without an answer.
        var failures = new List<string>();
        // A first-chance event reports exceptions even when the SDK catches them, so a fact that
        // quietly falls back on a default is noticed as well.
        void Note(object? sender, FirstChanceExceptionEventArgs e) => failures.Add(e.Exception.Message);
        AppDomain.CurrentDomain.FirstChanceException += Note;
        // Reading each property is enough to run the call behind it, and new properties are
        // included without a change here.
        foreach (var fact in typeof(NativeData).GetProperties(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            fact.GetValue(null);
        // Taken off before the checks, so that only exceptions from reading the properties are
        // counted.
        AppDomain.CurrentDomain.FirstChanceException -= Note;

        Assert.Empty(failures);
        Assert.Equal(run.Folder, NativeData.PersistentDataPath);
        Assert.Equal("0", NativeData.VersionCode);
        Assert.Equal(("", "com.android.vending", Store.PlayStore), (NativeData.StoreURL, NativeData.InstallerPackageName, NativeData.InstallSource));
        Assert.Equal((true, 0, 0, false), (NativeData.IsDarkModeOn, NativeData.FontSize, NativeData.DisplaySize, NativeData.IsTablet));
        Assert.Equal((new Rect(10, 20, 300, 600), new Vector2Int(375, 667)), (NativeData.SafeArea, NativeData.ScreenSize));
        Assert.Equal((100, false), (NativeData.SoundLevel, NativeData.IsMuted));
        Assert.Equal(new FileInfo(Path.Combine(run.Folder, "preferences")).Length, NativeData.PlayerPrefsFileSize);
        Assert.True(NativeData.PlayerPrefsCount > 0 && NativeData.DataSize >= NativeData.PlayerPrefsFileSize && NativeData.AppSize > 1e6);

        Assert.Equal("first", NativeData.TCString);
        Preferences.Set("IABTCF_TCString", "changed");
        // The new value shows without a save or a restart, so it is read afresh and not
        // remembered.
        Assert.Equal("changed", NativeData.TCString);

        Assert.Null(NativeData.IntentData);
        LaunchExtras.Given = new() { ["from"] = "a message", ["id"] = "7" };
        Assert.Equal(LaunchExtras.Given, NativeData.IntentData);
    }

    /// <summary>
    /// Neither a large window nor a model that calls itself a tab makes this computer a tablet.
    /// </summary>
    [Theory]
    [InlineData(375, 667, false)]
    [InlineData(2000, 1100, false)]
    public void No_window_is_a_tablet(int width, int height, bool isTablet)
    {
        using var run = new ProgramRun();
        run.Host.Resize(width, height);
        run.Host.Services.Model = "A Tab";
        Assert.Equal(isTablet, NativeData.IsTablet);
    }

    /// <summary>
    /// In diagonals: 1000 by 1600 at 236 dpi is about 7.99 inches and wide enough to count, while
    /// 1000 by 2000 at 280 dpi is as large but too narrow. At 6.99 inches the separate word "tab",
    /// in any case, decides, and "Tabletop" does not contain it. At 5.90 inches even the name does
    /// not help.
    /// </summary>
    [Theory]
    [InlineData(1000, 1600, 236, "", true)]
    [InlineData(1000, 2000, 320, "Someone's TAB 3", true)]
    [InlineData(1000, 2000, 320, "Tabletop", false)]
    [InlineData(1000, 2000, 280, "", false)]
    [InlineData(1000, 2000, 379, "A Tab", false)]
    public void A_tablet_is_large_and_wide_or_called_one(int width, int height, float dpi, string model, bool isTablet) =>
        Assert.Equal(isTablet, NativeDataAndroid.IsTabletSized(new Vector2Int(width, height), dpi, dpi, model));

    /// <summary>
    /// The name is compared as it stands: one space at the end makes the store unknown.
    /// </summary>
    [Theory]
    [InlineData("com.heytap.store", Store.Oppo)]
    [InlineData("com.android.vending ", Store.Unknown)]
    public void The_store_is_known_by_its_exact_name(string installer, Store store) => Assert.Equal(store, NativeDataAndroid.StoreOf(installer));

    /// <summary>
    /// All three must hold: an address for the store, an available update, and an update that is
    /// not silent.
    /// </summary>
    [Theory]
    [InlineData("", true, false, false)]
    [InlineData("https://store.example", true, false, true)]
    [InlineData("https://store.example", true, true, false)]
    [InlineData("https://store.example", false, false, false)]
    public void A_newer_version_is_only_offered_where_it_can_be_had(string host, bool isAvailable, bool isSilent, bool expected)
    {
        using var run = new ProgramRun(beforeStart: () => Resources.Register(nameof(QuasselData), new QuasselData { StoreWebHost = host }));
        (AppUpdates.IsAvailable, AppUpdates.IsSilent) = (isAvailable, isSilent);
        var heard = new List<bool>();

        NativeData.GetIsUpdateAvailableAsync(heard.Add);
        // Asking without a callback is allowed and must not disturb the first question.
        NativeData.GetIsUpdateAvailableAsync(null);
        // The answer does not come within the call but in a later frame, so callers cannot count
        // on it at once.
        Assert.Empty(heard);
        run.Host.Frames(2);

        Assert.Equal([expected], heard);
    }

    /// <summary>
    /// The language comes from the first part of the tag and the country from the region: de-AT in
    /// DE gives de_DE. A region that cannot be used falls back to US with its currency, and a
    /// missing language to en.
    /// </summary>
    [Theory]
    [InlineData("DE", "de-AT", "DE de de_DE EUR €")]
    [InlineData("IV", "en", "US en en_US USD $")]
    [InlineData("419", "", "US en en_US USD $")]
    [InlineData("", null, "US en en_US USD $")]
    public void Region_and_language_are_the_system_s(string region, string? language, string expected)
    {
        using var run = new ProgramRun();
        (run.Host.Services.Region, run.Host.Services.Languages) = (region, language == null ? [] : [language]);

        // The order here is the order of the words in the expected text.
        string[] answers =
        [
            PreciseLocale.GetRegion(), PreciseLocale.GetLanguage(), PreciseLocale.GetLanguageID(), PreciseLocale.GetCurrencyCode(), PreciseLocale.GetCurrencySymbol(),
        ];

        Assert.Equal(expected, string.Join(' ', answers));
    }

    /// <summary>
    /// One threshold splits the devices in two: 65 is reached with 4 GB and gives Tier1, 66 is
    /// missed and gives Tier3, so the score lies between. Where the setting is null, the result is
    /// the same as without any.
    /// </summary>
    [Theory]
    [InlineData("", 4, DeviceClass.Tier2)]
    [InlineData("", 1, DeviceClass.Tier2)]
    [InlineData("", 16, DeviceClass.Tier1)]
    [InlineData("""{"androidConfig":{"tier_thresholds":[66]}}""", 4, DeviceClass.Tier3)]
    [InlineData("""{"androidConfig":{"tier_thresholds":[65]}}""", 4, DeviceClass.Tier1)]
    [InlineData("""{"androidConfig":{"tier_thresholds":null}}""", 4, DeviceClass.Tier2)]
    [InlineData("""{"androidConfig":null}""", 4, DeviceClass.Tier2)]
    public void The_device_is_rated_by_its_parts_and_never_fails(string config, int gigabytes, DeviceClass expected)
    {
        var defaults = config == "" ? "" : $"QZL_device_classification_config∫{config}";
        using var run = new ProgramRun(beforeStart: () => Resources.Register("QuasselRemoteDefaults", defaults));
        // Gigabytes become bytes by a shift of 30 bits. The cast comes first, because 4 << 30 does
        // not fit into an int and would give 0.
        run.Host.Services.Memory = (long)gigabytes << 30;

        Assert.Equal(expected, new DeviceClassifierAndroid().GetDeviceClass());
    }

    [Fact]
    public void A_rated_graphics_processor_counts_under_its_own_name()
    {
        // The table and the device spell the processor differently: the maker goes in front, MC4
        // counts as MP4, and "(TM)" is dropped.
        using var run = new ProgramRun(beforeStart: static () => Resources.Register("tiers", """{"ARM Mali MP4":100}"""));
        run.Host.Services.GraphicsProcessor = new GraphicsProcessor("ARM", "Mali MC4 (TM)");
        run.Host.Services.Memory = 4L << 30;

        // The score is the sum of three parts, 85 in all, compared to three decimals.
        Assert.Equal(40 + 15 + 30, new DeviceClassifierAndroid().Score, 3);
    }

    /// <summary>
    /// Only the last part of the name is used, so folders in it have no effect; ".." leaves no file
    /// name, and nothing is saved.
    /// </summary>
    [Theory]
    [InlineData("journey.png", "journey.png")]
    [InlineData("../../journey.png", "journey.png")]
    [InlineData("..", null)]
    public void Pictures_go_to_the_player_s_own_and_nowhere_else(string name, string? saved)
    {
        using var run = new ProgramRun();

        var place = NativeGallery.SaveImageToGallery([1, 2, 3], 1, name);

        var folder = run.Host.Services.PicturesFolder;
        // The folder may not exist when nothing was saved, and listing it would then throw.
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*", SearchOption.AllDirectories) : [];
        // Fails as well if more than one file was written.
        Assert.Equal(saved, files.Select(Path.GetFileName).SingleOrDefault());
        if (saved != null)
        {
            Assert.Equal([1, 2, 3], File.ReadAllBytes(files[0]));
            // The caller gets the place as a file URI and not as a plain path.
            Assert.Equal(new Uri(files[0]).AbsoluteUri, place);
        }
        else
            Assert.Null(place);
    }

    [Fact]
    public void What_is_shared_lies_in_the_clipboard_or_among_the_pictures_and_the_player_is_told()
    {
        using var run = new ProgramRun();
        var screen = new ToldScreen();
        SystemDialog.Screen = screen;
        Log.SetLogRate(LogLevel.Error);

        SocialMediaManager.Share("Look at this!");
        SocialMediaManager.Share([1], "journey.png");
        // The same name once more: the first picture must keep its content, as checked below.
        SocialMediaManager.Share([2], "journey.png");
        // Without a name saving fails, which leaves one line in the log and tells the player
        // nothing.
        SocialMediaManager.Share([3], "");

        Assert.Equal("Look at this!", run.Host.Services.Clipboard);
        Assert.Equal([1], File.ReadAllBytes(Directory.GetFiles(run.Host.Services.PicturesFolder, "journey.png", SearchOption.AllDirectories).Single()));
        Assert.Equal(["copied", "saved", "saved"], screen.Told);
        Assert.Equal(["QUASSEL/MEDIA: Failed to save image to gallery"], run.SdkLines(LogKind.Error));
    }

    [Fact]
    public void Nobody_is_recognised_by_a_number_unless_the_device_has_one_to_give()
    {
        using var run = new ProgramRun();
        var consent = ReflectionHelper.GetServiceInstance<BaseNativeConsent>();
        var heard = new List<string>();

        consent.GetAdIdAsync((id, mayTrack, fault) => heard.Add($"{id} {mayTrack} {fault}"));
        // Without a number the callback is not called at all, not even with an empty ID.
        Assert.Empty(heard);
        AdvertisingId.Number = "7";
        consent.GetAdIdAsync((id, mayTrack, fault) => heard.Add($"{id} {mayTrack} {fault}"));
        // Answered within the call, with no frame in between. The text ends in a space because the
        // fault is empty.
        Assert.Equal(["7 True "], heard);

        consent.OpenSettings();
        // There is nothing to open here, so the call only leaves a line in the log.
        Assert.Contains("no page with settings", run.Log);
    }

    /// <summary>
    /// Keeps everything in one list, in order, so that an unexpected dialog would show up between
    /// the notices.
    /// </summary>
    sealed class ToldScreen : IDialogScreen
    {
        public List<string> Told { get; } = [];

        public void Show(SystemDialog dialog) => Told.Add(dialog.Title);

        public void TellCopied() => Told.Add("copied");

        public void TellSaved() => Told.Add("saved");
    }
}
