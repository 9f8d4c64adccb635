/*
 * Checks where a remote configuration value comes from and how its text is read. Most tests go
 * through Start, which lays out a file as the service's answer, a cache of an earlier fetch and
 * packaged defaults before the program starts, then runs some frames so that the fetch can end.
 * The tests then ask RemoteConfigManager for values and often for its fetch status, which is null
 * until a fetch has ended. Later fetches are brought about by rewriting the file and letting the
 * player leave and return.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class RemoteConfigTests
{
    /// <summary>
    /// Stands between key and value in a record of the cache and of the packaged defaults; a line
    /// break ends the record.
    /// </summary>
    const string Separator = "\u222B";

    // What each source says of the key; "-" when it says nothing. The letters name the sources.
    [Theory]
    [InlineData("o", "f", "c", "d", FetchOutcome.Success, "o")]
    [InlineData("", "f", "c", "d", FetchOutcome.Success, "")]
    [InlineData("-", "f", "c", "d", FetchOutcome.Success, "f")]
    [InlineData("-", "", "c", "d", FetchOutcome.Success, "d")]
    [InlineData("-", "-", "c", "d", FetchOutcome.Success, "d")]
    [InlineData("-", "f", "c", "d", FetchOutcome.Failure, "c")]
    [InlineData("-", "f", "c", "d", FetchOutcome.Empty, "c")]
    [InlineData("-", "f", "", "d", FetchOutcome.Failure, "d")]
    [InlineData("-", "f", "-", "-", FetchOutcome.Failure, "fallback")]
    public void A_value_comes_from_the_first_source_that_knows_it(
        string administrator, string fetched, string cached, string packaged, FetchOutcome outcome, string expected)
    {
        // A "-" leaves the key out of the file, while an empty text writes it with an empty value.
        // The two differ: an empty fetched value leads to the packaged one even though the cache
        // holds "c", whereas an empty administrator's value is returned as it is.
        using var run = Start(fetched == "-" ? "" : $"\"key\": \"{fetched}\"", Records("key", cached), Records("key", packaged), outcome);
        if (administrator != "-")
            RemoteConfigPanel.ModifiedParametersDict["key"] = administrator;

        Assert.Equal(outcome == FetchOutcome.Success, RemoteConfigManager.FetchStatus);
        Assert.Equal(expected, RemoteConfigManager.GetStringValue("key", "fallback"));
    }

    /// <summary>
    /// The level is 12, so "&gt;10||&lt;3" passes by its first alternative and "13|| 12 " by its
    /// second, spaces ignored. A condition that cannot be read or names an unknown property fails,
    /// and an empty set of conditions passes. If no variant fits, the variants' own default counts,
    /// and without one the plain value of the key.
    /// </summary>
    [Theory]
    [InlineData("""{"default": "x", "variants": [{"value": 7, "conditions": {"quassel_version": "0/0"}}]}""", "7")]
    [InlineData("""{"default": "x", "variants": [{"value": 7, "conditions": {"quassel_version": "9||8/1"}}]}""", "x")]
    [InlineData("""{"default": "x", "variants": [{"value": 7, "conditions": {"level": ">10||<3"}}]}""", "7")]
    [InlineData("""{"default": "x", "variants": [{"value": 7, "conditions": {"level": "13|| 12 "}}]}""", "7")]
    [InlineData("""{"default": "x", "variants": [{"value": 7, "conditions": {"level": "<many"}}]}""", "x")]
    [InlineData("""{"default": "x", "variants": [{"value": 7, "conditions": {"unknown": "1"}}]}""", "x")]
    [InlineData("""{"default": "x", "variants": [{"value": 7, "conditio""", "plain")]
    [InlineData("""{"variants": [{"value": 7, "conditions": {}}]}""", "7")]
    [InlineData("""{"variants": [{"value": 7, "conditions": {"unknown": "1"}}]}""", "plain")]
    [InlineData("[1, 2]", "plain")]
    [InlineData("", "plain")]
    public void A_variant_goes_to_the_players_who_pass_its_tests_and_a_damaged_one_to_nobody(string variants, string expected)
    {
        const string configs = "\"QZL_user_property_configs\": {\"level\": {\"isProperty\": true}}";

        // The variants are written as a JSON string inside the file, so a text that is cut off
        // damages this one value and not the whole file.
        using var run = Start($"{configs}, \"key\": \"plain\", \"key_adv\": {QuasselJson.Serialize(variants)}");
        // The level is set after the fetch, so the variant has to be chosen with the property as
        // it stands at the lookup.
        Analytics.SetUserProperty("level", 12);

        Assert.Equal(expected, RemoteConfigManager.GetStringValue("key", null));
    }

    [Fact]
    public void Also_what_is_read_first_at_a_start_knows_the_player()
    {
        using var run = Start("""
            "QZL_user_property_configs": {"sessionCount": {}}, "key": "plain", "key_adv": {"variants": [{"value": 7, "conditions": {"sessionCount": ">0"}}]}
            """);
        // No frame runs after this restart, so no fetch has ended and the status is null. The
        // packaged defaults are empty, which leaves the values stored by the run before as the
        // source of "7".
        run.Restart();

        Assert.Null(RemoteConfigManager.FetchStatus);
        Assert.Equal("7", RemoteConfigManager.GetStringValue("key", null));
    }

    /// <summary>
    /// In the first two cases no source but the package knows the key, so its variant wins over its
    /// plain value. In the third the service names the key without variants, and the packaged
    /// variant must not override "fetched".
    /// </summary>
    [Theory]
    [InlineData("", FetchOutcome.Success, "7")]
    [InlineData("", FetchOutcome.Failure, "7")]
    [InlineData("\"key\": \"fetched\"", FetchOutcome.Success, "fetched")]
    public void A_packaged_variant_counts_until_the_service_names_the_key(string file, FetchOutcome outcome, string expected)
    {
        const string variants = """{"variants": [{"value": 7, "conditions": {"quassel_version": "0/0"}}]}""";

        using var run = Start(file, defaults: $"key{Separator}plain\nkey_adv{Separator}{variants}", outcome: outcome);

        Assert.Equal(expected, RemoteConfigManager.GetStringValue("key", null));
    }

    /// <summary>
    /// The run tells no region, yet a list with 'US' passes and one with 'DE' alone does not. The
    /// last case lacks the app.id part and fails although it names 'US'. A version that is no
    /// number, such as 'one', makes its comparison fail.
    /// </summary>
    [Theory]
    [InlineData("app.id == 'app' && device.country in ['DE', 'US']", "special")]
    [InlineData("app.id == 'app' && device.country in ['DE']", "usual")]
    [InlineData("app.id == 'app' && app.version.>=('1.0')", "special")]
    [InlineData("app.id == 'app' && app.version.<=('1.0')", "usual")]
    [InlineData("app.id == 'app' && app.version.exactlyMatches('1')", "special")]
    [InlineData("app.id == 'app' && app.version.>('one')", "usual")]
    [InlineData("device.country in ['US']", "usual")]
    public void A_default_can_differ_by_version_and_country(string expression, string expected)
    {
        // "missing" comes first but has no condition of that name registered, so it must be passed
        // over and not chosen.
        const string defaults = """{"defaultValue": {"value": "usual"}, "conditionalValues": {"missing": {"value": "no"}, "some": {"value": "special"}}}""";

        using var run = Start(defaults: Records("key", defaults), prepare: () =>
        {
            Resources.Register("QuasselRemoteConfigConditions", $"[{{\"name\": \"some\", \"expression\": \"{expression}\"}}]");
            // Both identifiers are set, so the app.id part holds whichever platform's identifier
            // is compared.
            Resources.Register(nameof(Tervin.Quassel.Core.QuasselData), new Tervin.Quassel.Core.QuasselData { FirebaseAndroidAppId = "app", FirebaseIOSAppId = "app" });
        });

        Assert.Equal(expected, RemoteConfigManager.GetStringValue("key", null));
    }

    [Theory]
    [InlineData(FetchOutcome.Failure)]
    [InlineData(FetchOutcome.Empty)]
    public void What_was_fetched_serves_every_start_until_the_service_has_values_again(FetchOutcome later)
    {
        var outcome = FetchOutcome.Success;
        // The outcome is read from the captured variable when prepare runs, after Start has set
        // its own. That lets the restarts below switch from success to the later outcome.
        using var run = Start("\"list\": [1, 2], \"number\": 2.5, \"word\": \"two\\nlines\"", prepare: () => OnlineServices.Outcome = outcome);
        // Two restarts, because a failed fetch must also leave the stored values in place for the
        // start after it.
        for (var start = 0; start < 2; start++)
        {
            run.Restart(() => outcome = later);
            run.Host.Frames(10);
        }

        Assert.False(RemoteConfigManager.FetchStatus);
        Assert.Equal("[1,2]", RemoteConfigManager.GetStringValue("list", null));
        Assert.Equal(2.5f, RemoteConfigManager.GetFloatValue("number", 0));
        Assert.Equal("two\nlines", RemoteConfigManager.GetStringValue("word", null));
    }

    /// <summary>
    /// Bytes that are not valid UTF-8 become U+FFFD instead of spoiling the file. Comments and
    /// trailing commas are accepted, and an object comes back as compact JSON. A lone surrogate, a
    /// list at the top or a text cut short leaves the packaged value in force.
    /// </summary>
    [Theory]
    [InlineData("utf-8", "{\"key\": \"ü\"}", "ü")]
    [InlineData("utf-16", "{\"key\": \"ü\"}", "ü")]
    [InlineData("iso-8859-1", "{\"key\": \"ü\"}", "\uFFFD")]
    [InlineData("utf-8", "{\"key\": {\n// the \"first\" one\n\"a\": [1, 2,], },}", "{\"a\":[1,2]}")]
    [InlineData("utf-8", "{\"key\": \"\\ud800\"}", "packaged")]
    [InlineData("utf-8", "[1]", "packaged")]
    [InlineData("utf-8", "{\"key\": ", "packaged")]
    public void However_the_file_was_edited_it_is_read_or_left_out(string encoding, string text, string expected)
    {
        // Start gets no file here, so the one written by prepare, in the encoding under test, is
        // what gets read.
        using var run = Start(defaults: Records("key", "packaged"), prepare: () =>
            File.WriteAllText(Path.Combine(DataFolder.Path, "remote-config.json"), text, Encoding.GetEncoding(encoding)));

        Assert.Equal(expected, RemoteConfigManager.GetStringValue("key", null));
        // A start would wait for a better answer.
        Assert.True(RemoteConfigManager.FetchStatus);
    }

    /// <summary>
    /// A file without any usable value still has to end the fetch as a success within the ten
    /// frames that Start runs.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{}\n")]
    [InlineData("{ \"a\": \"\", \"b\": \"\" }")]
    public void An_emptied_file_holds_up_no_start(string text)
    {
        using var run = Start(prepare: () => File.WriteAllText(Path.Combine(DataFolder.Path, "remote-config.json"), text));
        Assert.True(RemoteConfigManager.FetchStatus);
    }

    [Fact]
    public void Texts_are_read_as_what_the_caller_asks_for_and_never_fail()
    {
        using var run = Start("""
            "yes": " On ", "no": "yes", "number": " 12 ", "word": "twelve", "fraction": "1,000.5", "list": [1, 2], "map": {"a": 1}, "null": null, "half": "{\"a\": "
            """);

        Assert.True(RemoteConfigManager.GetBoolValue("yes", false));
        // A text that is present but not recognised as true gives false, even against a fallback
        // of true. The fallback is for a missing key, as the next line shows.
        Assert.False(RemoteConfigManager.GetBoolValue("no", true));
        Assert.True(RemoteConfigManager.GetBoolValue("missing", true));
        Assert.Equal(12, RemoteConfigManager.GetIntValue("number", 0));
        Assert.Equal(5, RemoteConfigManager.GetIntValue("word", 5));
        Assert.Equal(1000.5f, RemoteConfigManager.GetFloatValue("fraction", 0));
        Assert.Equal([1, 2], RemoteConfigManager.GetJsonArray<int>("list", null)!);
        Assert.Equal(1, RemoteConfigManager.GetJsonDictionary<int>("map", null)!["a"]);
        var fallback = new Dictionary<string, int>();
        // A null and a JSON text cut short both return the very fallback object, not a copy or an
        // empty dictionary.
        foreach (var key in new[] { "null", "half" })
            Assert.Same(fallback, RemoteConfigManager.GetJsonDictionary(key, fallback));
    }

    /// <summary>
    /// Each case gives the JSON, the resulting settings as ToString prints them, and the paths that
    /// the log must name. A null counts as not given and is not named, and an unknown member is
    /// ignored. A bad map entry is dropped alone, so "b" survives next to "map.a", but one bad list
    /// element brings back the whole usual list. Gaps in goals are skipped, though [null] leaves
    /// nothing and counts as a mistake.
    /// </summary>
    [Theory]
    [InlineData("""{"price": 7, "unknown": -1, "map": {"a": 5}, "day": "monday", "part": {"price": 8}}""", "7 1,2 a5 Monday 8")]
    [InlineData("""{"price": -1, "part": {"price": -1}}""", "50 1,2  Friday 50", "price", "part.price")]
    [InlineData("""{"price": 1e12, "list": [], "map": {"a": "", "b": 2}, "day": 7}""", "50 1,2 b2 Friday 50", "price", "list", "map.a", "day")]
    [InlineData("""{"price": "", "list": [3, 200], "map": [], "day": "dya", "part": 0}""", "50 1,2  Friday 50", "price", "list", "map", "day", "part")]
    [InlineData("""{"price": null, "list": null, "map": null, "day": null, "part": null}""", "50 1,2  Friday 50")]
    [InlineData("""{"price": true, "list": [3, null], "parts": [{"price": 9}, {"price": -1}]}""", "1 1,2  Friday 50", "list[1]", "parts[1].price")]
    [InlineData("""{"goals": [null, 4, null, 5]}""", "50 1,2  Friday 50 4,5")]
    [InlineData("""{"goals": [null]}""", "50 1,2  Friday 50", "goals")]
    [InlineData("[1]", "50 1,2  Friday 50", "")]
    [InlineData("{\"price\": ", "50 1,2  Friday 50", "")]
    public void What_a_setting_may_not_be_is_named_and_counts_as_usual(string json, string expected, params string[] named)
    {
        using var run = Start();
        RemoteConfigPanel.ModifiedParametersDict["key"] = json;
        // The value is read twice, yet the comparison below expects each complaint once, so
        // repeated reads must not fill the log.
        for (var i = 0; i < 2; i++)
            Assert.Equal(expected, RemoteConfigManager.GetJsonClass("key", new Prices(), QuasselJson.BINDING_FLAGS).ToString());

        // An empty name in the cases means that the text as a whole was refused, so the line names
        // just the key.
        var told = run.Lines.Where(static line => line.Text.Contains("makes no sense")).Select(static line => line.Text.Split(" makes")[0]);
        Assert.Equal(named.Select(static name => name == "" ? "key" : $"key: \"{name}\""), told);
    }

    [Fact]
    public void Listeners_hear_a_late_answer_after_they_were_told_not_to_wait()
    {
        var heard = new List<string>();
        // The answer takes 70 seconds and no frame has run, so both listeners are added before
        // anything can end.
        using var run = Start("\"key\": 1", prepare: static () => OnlineServices.FetchTime = 70, frames: 0);
        RemoteConfigManager.AddFetchListener(success => heard.Add($"ended {success}"));
        RemoteConfigManager.AddFetchListener(() => heard.Add("succeeded"));

        // After 61 seconds the wait has been given up and the listener with a result hears False,
        // while the one for success stays silent. At 71 seconds the answer has come and both are
        // called.
        run.Host.Run(61);
        Assert.Equal(["ended False"], heard);
        run.Host.Run(10);
        Assert.Equal(["ended False", "succeeded", "ended True"], heard);
        // A listener added after the end is called at once, without another frame.
        RemoteConfigManager.AddFetchListener(success => heard.Add($"late {success}"));
        Assert.Equal("late True", heard[^1]);
    }

    /// <summary>
    /// The file sets an interval of 12 hours, so an absence of 30 hours brings the new value and
    /// one of 5 hours keeps the old.
    /// </summary>
    [Theory]
    [InlineData(30, true)]
    [InlineData(5, false)]
    public void Values_are_fetched_again_when_the_player_leaves_after_a_while(int hours, bool isFetched)
    {
        using var run = Start("\"QZL_rc_fetch_interval\": 12, \"key\": \"old\"");
        LeaveAndReturn(run, hours, "new");
        Assert.Equal(isFetched ? "new" : "old", RemoteConfigManager.GetStringValue("key", null));
    }

    [Theory]
    [InlineData(FetchOutcome.Failure)]
    [InlineData(FetchOutcome.Empty)]
    public void Where_a_later_fetch_brings_nothing_the_latest_values_stay(FetchOutcome outcome)
    {
        // The cache holds a third value, so the test would notice a fall back to the run before
        // instead of to "second", the latest value fetched.
        using var run = Start("\"key\": \"first\"", cache: Records("key", "of the run before"));
        LeaveAndReturn(run, hours: 2, "second");
        OnlineServices.Outcome = outcome;
        LeaveAndReturn(run, hours: 2, "third");

        Assert.Equal((false, "second"), (RemoteConfigManager.FetchStatus, RemoteConfigManager.GetStringValue("key", null)));
    }

    [Theory]
    [InlineData(true, null)]
    [InlineData(true, "ServiceMissing")]
    [InlineData(false, null)]
    public void No_state_of_the_service_keeps_the_game_waiting(bool isInstalled, string? obstacle)
    {
        using var run = Start(prepare: () =>
        {
            OnlineServices.AreInstalled = isInstalled;
            OnlineServices.Obstacle = obstacle;
        });

        Assert.False(Tervin.Quassel.Core.Internal.Initializer.LoaderHoldRequired());
        Assert.Equal(isInstalled && obstacle == null, RemoteConfigManager.FetchStatus);
    }

    [Fact]
    public void Looking_up_a_value_allocates_nothing()
    {
        using var run = Start("\"fetched\": \"on\"", defaults: Records("packaged", "12"));
        // The first look may allocate while values are read and code is prepared, so it happens
        // before the measurement.
        Look();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Look();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        // A static local function captures nothing, so the measured loop creates no closure of its
        // own.
        static void Look() => Assert.True(RemoteConfigManager.GetBoolValue("fetched", false) && RemoteConfigManager.GetIntValue("packaged", 0) == 12);
    }

    /// <summary>
    /// The file is replaced before the pause, so a fetch caused by leaving or returning finds the
    /// new value. The frames at the end give its answer time to arrive.
    /// </summary>
    static void LeaveAndReturn(ProgramRun run, int hours, string newValue)
    {
        File.WriteAllText(Path.Combine(run.Folder, "remote-config.json"), $"{{\"key\": \"{newValue}\"}}");
        run.Host.Skip(TimeSpan.FromHours(hours));
        run.Host.Pause(true);
        run.Host.Pause(false);
        run.Host.Frames(5);
    }

    /// <summary>
    /// For "key" and "c" this gives a key record and a second one, "other", so the value under test
    /// is not the last in the text. A "-" gives no records at all.
    /// </summary>
    static string Records(string key, string value) => value == "-" ? "" : $"{key}{Separator}{value}\nother{Separator}1";

    /// <summary>
    /// A null file writes nothing, an empty one writes an object with just "something", and other
    /// text is added as further members: "key": 1 becomes { "something": 1, "key": 1 }.
    /// </summary>
    static ProgramRun Start(
        string? file = null, string cache = "", string defaults = "", FetchOutcome outcome = FetchOutcome.Success, Action? prepare = null, int frames = 10)
    {
        var run = new ProgramRun(beforeStart: () =>
        {
            if (file != null)
                File.WriteAllText(Path.Combine(DataFolder.Path, "remote-config.json"), $"{{ \"something\": 1{(file == "" ? "" : ", ")}{file} }}");
            // An empty cache leaves the preferences untouched, so a restart keeps what the run
            // before has stored.
            if (cache != "")
                Preferences.Set("QZL.RemoteConfig.LastFetched", cache);
            Resources.Register("QuasselRemoteDefaults", defaults);
            OnlineServices.Outcome = outcome;
            // Runs last, so a test can replace the file, the defaults or the outcome set above.
            prepare?.Invoke();
        });
        run.Host.Frames(frames);
        return run;
    }

    /// <summary>
    /// The initial values are the usual ones that a refused or missing member falls back to. The
    /// attributes set the limits: price from 0 to 100, list elements from 1 to 100, and neither
    /// list nor goals may be empty.
    /// </summary>
    [JsonSerializable]
    sealed class Prices
    {
        [JsonAlias("price"), Between(0, 100)]
        public int Price = 50;

        [JsonAlias("list"), Filled, Between(1, 100)]
        public int[] List = [1, 2];

        [WithGaps, Filled]
        public int[] goals = [3];

        public Dictionary<string, int> map = [];
        public DayOfWeek day = DayOfWeek.Friday;
        public Prices? part;
        public Prices[] parts = [];

        /// <summary>
        /// An empty map leaves two spaces in a row, as in "50 1,2  Friday 50". A missing part
        /// prints as 50, and goals appear only when they differ from [3].
        /// </summary>
        public override string ToString() => $"{Price} {string.Join(',', List)} {string.Concat(map.Select(static pair => pair.Key + pair.Value))} {day} {part?.Price ?? 50}{(goals is [3] ? "" : " " + string.Join(',', goals))}";
    }
}
