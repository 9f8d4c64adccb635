/*
 * Plays several computers that share one folder, and checks what the synchronisation merges,
 * refuses, uploads and deletes. Start gives a computer its own home folder, a clock one hour later
 * than the last, the rules and the config, and returns once the cloud has settled. Disposing a
 * Computer closes the program, which saves; the next Start then finds those data in the shared
 * folder. Preferences, PersistentData and CloudFolder are static and speak for the run that is
 * open, so a test closes one computer before it starts the next. "deeds" measures throughout how
 * much was done.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using System.Text.Json;
using System.Threading;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>Two computers that share a folder, one running after the other.</summary>
public sealed class CloudTests : IDisposable
{
    /// <summary>
    /// Cooldowns and waiting days are zero, so that no test has to sit them out. Keep it free of
    /// nested objects: one test adds settings by replacing the closing brace.
    /// </summary>
    const string Config = """{"db_active":true,"primary_cooldown":0,"secondary_cooldown":0,"days_before_initial_sync":0}""";

    readonly string _home = Directory.CreateTempSubdirectory("velk").FullName;
    readonly RecordedAnalytics _analytics = new();

    /// <summary>
    /// Lies inside _home, so Dispose removes it together with the computers' own folders.
    /// </summary>
    readonly string _shared;

    /// <summary>No two computers save at the same moment: by that they know each other's saves.</summary>
    DateTime _now = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    public CloudTests() => _shared = Directory.CreateDirectory(Path.Combine(_home, "shared")).FullName;

    public void Dispose() => Directory.Delete(_home, recursive: true);

    [Fact]
    public void Each_rule_decides_about_its_key_and_the_rest_comes_whole_from_where_more_was_done()
    {
        using (Start("A"))
        {
            Preferences.Set("deeds", 50);
            Preferences.Set("coins", "100");
            Preferences.Set("QZL.FirstOpen", "03/01/2019 10:00:00");
            Preferences.Set("QZL.TempNoAds", "01/01/2030 00:00:00|0");
            PersistentData.Set("Level", 12, "Journey_en");
            PersistentData.Set("Stage", 3, "Journey_en");
            PersistentData.Set("Level", 5, "Journey_de");
            PersistentData.Set("ticks", 638_000_000_000_000_000L, "Wheel");
            PersistentData.Set("isOpen", true, "Wheel");
            PersistentData.Set("list", new List<int> { 1, 2 }, "Wheel");
            PersistentData.Set("caught", "3", "Garden");
        }
        using (Start("B", isSignedIn: false))
        {
            Preferences.Set("deeds", 7);
            Preferences.Set("coins", "900");
            Preferences.Set("sound", "off");
            PersistentData.Set("Level", 9, "Journey_en");
            PersistentData.Set("Stage", 1, "Journey_en");
            PersistentData.Set("Level", 8, "Journey_de");
            PersistentData.Set("Stage", 2, "Journey_de");
            PersistentData.Set("pending", "spin", "Wheel");
            PersistentData.Set("caught", "40", "Garden");
            // B has played without the folder up to here; the path is set only once all its own
            // values are there.
            CloudFolder.Path = _shared;
        }

        using (Start("B"))
        {
            // A has done more, 50 against 7, so its coins win although B has 900. "sound" is in no
            // rule and therefore stays as B had it.
            Assert.Equal(("100", "off", 50), (Preferences.GetText("coins"), Preferences.GetText("sound"), Preferences.GetInt("deeds")));
            Assert.Equal("03/01/2019 10:00:00", Preferences.GetText("QZL.FirstOpen"));
            Assert.Equal("01/01/2030 00:00:00|0", Preferences.GetText("QZL.TempNoAds"));
            // Each Journey domain is decided by itself: in en Level 12 beats 9 and brings Stage 3
            // along, in de 8 beats 5 and B keeps its own pair, although A won the rest.
            Assert.Equal((12, 3), (PersistentData.Get("Level", 0, "Journey_en"), PersistentData.Get("Stage", 0, "Journey_en")));
            Assert.Equal((8, 2), (PersistentData.Get("Level", 0, "Journey_de"), PersistentData.Get("Stage", 0, "Journey_de")));
            // Wheel has no rule of its own for combining, so it comes whole from A, and what only
            // B had is dropped.
            Assert.False(PersistentData.Has("pending", "Wheel"));
            // The rule for Wheel says String, yet a long, a bool and a list must come back with
            // the types they were saved with.
            Assert.Equal(638_000_000_000_000_000L, PersistentData.Get("ticks", 0L, "Wheel"));
            Assert.True(PersistentData.Get("isOpen", false, "Wheel"));
            Assert.Equal([1, 2], PersistentData.Get<List<int>>("list", domain: "Wheel"));
            // Sum adds both sides, 3 and 40.
            Assert.Equal("43", PersistentData.Get("caught", "", "Garden"));
        }
    }

    [Fact]
    public void What_was_used_up_on_one_computer_is_used_up_on_all()
    {
        using (Start("A"))
        {
            Preferences.Set("deeds", 1);
            PersistentData.Set("pending", "spin", "Wheel");
        }
        using (Start("B"))
        {
            Assert.Equal("spin", PersistentData.Get("pending", "", "Wheel"));
            PersistentData.Delete("pending", "Wheel");
            // Puts B ahead of A, 2 against 1. Its data then win as a whole, and the missing key
            // must count as deleted rather than be filled in again from A.
            Preferences.Set("deeds", 2);
        }
        using (Start("A"))
            Assert.False(PersistentData.Has("pending", "Wheel"));
    }

    [Fact]
    public void A_value_that_makes_no_sense_costs_only_itself()
    {
        // A tracks coins as a number and B as text, so the 5 that A uploads does not fit B's rule.
        // It is left out and reported, while marks still arrives.
        using (Start("A", coins: DataType.Int))
        {
            Preferences.Set("deeds", 9);
            Preferences.Set("coins", 5);
            Preferences.Set("marks", "a");
        }
        using (Start("B"))
            Assert.Equal(("", "a"), (Preferences.GetText("coins"), Preferences.GetText("marks")));
        Assert.Contains(_analytics.Lines, static line => line.StartsWith("[UserDataSync/Unknown]") && line.Contains("coins"));
    }

    [Fact]
    public void Nonsense_never_becomes_a_number()
    {
        using var a = Start("A", isSignedIn: false);
        // Two of the operators write to Preferences and two to PersistentData, which is why both
        // places are checked after the nonsense.
        TypeOperator[] numbers = [new PersistentDataIntOperator(), new PlayerPrefsIntOperator(), new PersistentDataFloatOperator(), new PlayerPrefsFloatOperator()];
        foreach (var number in numbers)
        {
            // Text without digits, empty text, an array, a dictionary, and a number too large for
            // int and float.
            foreach (var nonsense in new object[] { "abc", "", new JsonObject[1], new Dictionary<string, JsonObject>(), 1e100 })
                Assert.ThrowsAny<Exception>(() => number.SetPrefsIfDifferent("level", "Journey", nonsense));
            Assert.False(Preferences.Has("level") || PersistentData.Has("level", "Journey"));
        }
        // A text that is a number is accepted, and true means that something was written.
        Assert.True(numbers[0].SetPrefsIfDifferent("level", "Journey", "12"));
        Assert.Equal(12, PersistentData.Get("level", 0, "Journey"));
    }

    [Fact]
    public void An_empty_text_is_in_nobody_s_way()
    {
        using (Start("A"))
        {
            Preferences.Set("deeds", 1);
            Preferences.Set("QZL.TempNoAds", "01/01/2030 00:00:00|0");
        }
        // Without the folder B cannot take over A's value first, so the empty text is really there
        // when the two meet.
        using (Start("B", isSignedIn: false))
            Preferences.Set("QZL.TempNoAds", "");
        // Single also demands that the earlier runs reported no conflict, since _analytics
        // collects the lines of all runs of a test.
        using (Start("B"))
            Assert.DoesNotContain("QZL.TempNoAds", Assert.Single(_analytics.Lines, static line => line.Contains("conflict_resolution")));
    }

    [Fact]
    public void Nothing_is_uploaded_before_this_computer_has_it_on_its_own_disk()
    {
        using var a = Start("A");
        // Lets uploads that are still due from the start go out, so that the number read next
        // holds still.
        a.Run.Host.Run(2);
        var before = Number();
        // Nothing reaches the disk until the action returns. The forced sync, the frames and the
        // 50 ms give a premature upload every chance to show itself as a higher number.
        PersistentData.SaveTogether(() =>
        {
            Preferences.Set("deeds", 3);
            UserDataSynchronizer.SyncUserData(forced: true);
            a.Run.Host.Frames(3);
            Thread.Sleep(50);
            Assert.Equal(before, Number());
        });
        Settle(a);
        Assert.True(Number() > before);
    }

    [Fact]
    public void Closing_saves_also_when_an_ad_had_paused_the_game_before()
    {
        using (Start("A"))
        {
            // The program already counts as paused when Dispose closes it, and the save on closing
            // has to come all the same: B can only get the 3 from the folder.
            AppPauseTracker.NotifyPause(PauseReason.Internal);
            Preferences.Set("deeds", 3);
        }
        using (Start("B"))
            Assert.Equal(3, Preferences.GetInt("deeds"));
    }

    /// <summary>
    /// "more" names the computer that did more while apart. With "A" it is 30 against B's 5;
    /// otherwise A does 3 and B wins. "B" differs from the empty text only in that A has not run
    /// before.
    /// </summary>
    [Theory]
    [InlineData(true, "")]
    [InlineData(true, "A")]
    // The whole folder is away.
    [InlineData(false, "")]
    [InlineData(false, "A")]
    // B has never met A before.
    [InlineData(false, "B")]
    public void Where_two_computers_were_played_without_each_other_the_one_counts_on_which_more_was_done(bool isFolderThere, string more)
    {
        if (more != "B")
        {
            using (Start("A"))
                Preferences.Set("deeds", 1);
        }
        using (Start("B"))
            Play(5, "B");
        // Takes away either B's file alone, known by the highest number because B saved last, or
        // the whole folder. A then starts without knowing what B did.
        var away = isFolderThere ? Directory.GetFiles(_shared).Single(file => Number(file) == Number()) : _shared;
        var late = Path.Combine(_home, "late");
        Directory.Move(away, late);
        using (var a = Start("A"))
        {
            // From here on the data may no longer change under the running game, so a loss can
            // only show as IsOvertaken and takes effect at the next start.
            UserDataSynchronizer.LockUserData();
            Play(more == "A" ? 30 : 3, "A");
            // Directory.Move moves single files too and throws when the target exists, so this
            // also requires that A has not made the folder or B's file anew.
            Directory.Move(late, away);
            UserDataSynchronizer.SyncUserData(forced: true);
            Settle(a);
            Wait(a, () => UserDataSynchronizer.IsOvertaken == (more != "A"));
        }
        foreach (var computer in (string[])["A", "B"])
        {
            using (Start(computer))
                Assert.Equal(more == "A" ? "A" : "B", Preferences.GetText("coins"));
        }

        static void Play(int deeds, string coins)
        {
            Preferences.Set("deeds", deeds);
            Preferences.Set("coins", coins);
        }
    }

    [Fact]
    public void Whoever_follows_another_computer_gets_its_data_even_if_their_time_says_that_they_are_here()
    {
        foreach (var computer in (string[])["A", "B"])
        {
            using (Start(computer))
                Preferences.Set("deeds", 1);
        }
        var time = "";
        using (var a = Start("A"))
        {
            Preferences.Set("deeds", 5);
            UserDataSynchronizer.SyncUserData(forced: true);
            Settle(a);
            // Read only after Settle, so that it is the time of the data that were uploaded.
            time = Preferences.GetText("QZL.LastDataChange");
        }
        // As if A had lost its power when the data were saved, but not their time.
        using (Start("B", isSignedIn: false))
            Preferences.Set("QZL.LastDataChange", time);
        using (var b = Start("B"))
        {
            Preferences.Set("deeds", 2);
            UserDataSynchronizer.SyncUserData(forced: true);
            Settle(b);
            Assert.True(UserDataSynchronizer.IsOvertaken);
        }
        using (Start("B"))
            Assert.Equal(5, Preferences.GetInt("deeds"));
    }

    [Fact]
    public void Of_three_computers_the_one_counts_on_which_most_was_done_whoever_saved_last()
    {
        using (Start("C"))
            Preferences.Set("deeds", 1);
        using (Start("A"))
            Preferences.Set("deeds", 50);
        var late = Path.Combine(_home, "late");
        // A saved last, so the highest number marks its file. Single fails if two files share that
        // number.
        var most = Directory.GetFiles(_shared).Single(file => Number(file) == Number());
        File.Move(most, late);
        // B saves three times while A's file is away, so the file with 50 is not the latest when
        // it returns. C must choose by deeds and not by the order of saving.
        for (var deeds = 2; deeds < 5; deeds++)
        {
            using (Start("B"))
                Preferences.Set("deeds", deeds);
        }
        File.Move(late, most);
        using (Start("C"))
            Assert.Equal(50, Preferences.GetInt("deeds"));
    }

    [Fact]
    public void A_run_in_which_nothing_was_done_sends_nothing()
    {
        using (Start("A"))
            Preferences.Set("deeds", 1);
        var before = Number();
        // Only marks changes and deeds stays at 1, so nothing more counts as done. The change is
        // kept on A's disk, but the highest number in the folder does not move.
        using (Start("A"))
            Preferences.Set("marks", "a new day");
        using (Start("A"))
            Assert.Equal("a new day", Preferences.GetText("marks"));
        Assert.Equal(before, Number());
    }

    [Fact]
    public void Whatever_numbers_their_files_have_nobody_is_told_of_what_they_know()
    {
        const long HalfTheNumbers = 1L << 47;
        foreach (var computer in (string[])["A", "B", "C"])
        {
            // Each computer takes over the count of the one before and adds one, so C ends at 3
            // and the loop below goes on with 4.
            using (Start(computer))
                Preferences.Set("deeds", Preferences.GetInt("deeds") + 1);
        }
        // Of three such numbers each comes after another one.
        var files = Directory.GetFiles(_shared).Order().ToArray();
        for (var i = 0; i < files.Length; i++)
            SetNumber(files[i], i * HalfTheNumbers * 2 / 3);
        for (var deeds = 4; deeds < 8; deeds++)
        {
            using var again = Start("A");
            // Start has already taken in what the folder holds, so a further look must find
            // nothing new, whatever order the numbers suggest.
            Assert.False(HasNews(again));
            Preferences.Set("deeds", deeds);
        }
        using var a = Start("A");
        Assert.Equal(7, Preferences.GetInt("deeds"));
    }

    [Fact]
    public void A_folder_that_keeps_nothing_is_not_called_fine_before_it_has_kept_something()
    {
        using var a = Start("A");
        Assert.False(IsOutOfReach(a));
        // Each computer has one file, written through a draft beside it. A directory with the
        // draft's name makes that writing fail while the folder itself can still be read.
        var draft = Assert.Single(Directory.GetFiles(_shared)) + ".tmp";
        Directory.CreateDirectory(draft);
        Preferences.Set("deeds", 2);
        UserDataSynchronizer.SyncUserData(forced: true);
        Settle(a);
        Assert.True(IsOutOfReach(a));
        Directory.Delete(draft);
        // The obstacle is gone, but a look alone is no proof; only a save that went through clears
        // the state.
        Assert.True(IsOutOfReach(a));
        UserDataSynchronizer.SyncUserData(forced: true);
        Settle(a);
        Assert.False(IsOutOfReach(a));

        var away = Path.Combine(_home, "away");
        Directory.Move(_shared, away);
        // A missing folder is noticed by looking, and so is its return, because the last save had
        // been kept.
        Assert.True(IsOutOfReach(a));
        Directory.Move(away, _shared);
        Assert.False(IsOutOfReach(a));
    }

    [Fact]
    public void Once_the_game_has_begun_nobody_is_told_to_change_their_data()
    {
        // Without the folder the start brings no data, so the question put again after the lock is
        // the one that matters.
        Directory.Delete(_shared);
        using var a = Start("A");
        UserDataSynchronizer.LockUserData();
        var told = false;
        UserDataSynchronizer.AddPersistentChangeListener((_, _) => told = true);
        UserDataSynchronizer.AskAgain();
        // Shows that a question is really under way; otherwise the silence of the listener would
        // prove nothing.
        Assert.True(UserIdentification.IsRequesting());
        Settle(a);
        Assert.False(told);
    }

    [Fact]
    public void Half_a_file_and_a_folder_that_is_gone_cost_nothing()
    {
        using (Start("A"))
            Preferences.Set("deeds", 1);
        using (Start("B"))
            Preferences.Set("deeds", 5);
        foreach (var file in Directory.GetFiles(_shared))
            File.WriteAllBytes(file, File.ReadAllBytes(file)[..^20]);
        using (Start("A"))
            Assert.Equal(1, Preferences.GetInt("deeds"));
        Directory.Delete(_shared, recursive: true);
        using (Start("A"))
        {
            Assert.True(CloudFolder.IsOutOfReach);
            Preferences.Set("deeds", 2);
        }
        // A run may report a missing folder but must not create it, neither at the start nor on
        // closing.
        Assert.False(Directory.Exists(_shared));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_wants_to_be_forgotten_is_with_or_without_a_folder(bool isSignedIn)
    {
        using (Start("A"))
            Preferences.Set("deeds", 1);
        using (Start("B"))
            Preferences.Set("deeds", 5);
        bool? answer = null;
        using (var c = Start("C", isSignedIn))
        {
            UserDataSynchronizer.DeleteUserData(isDeleted => answer = isDeleted);
            Settle(c);
            // The callback may come later than the end of the request, so the answer is waited for
            // separately.
            Wait(c, () => answer != null);
            // Played after the deletion: closing must not upload this, or a file would lie in the
            // folder again.
            Preferences.Set("deeds", 8);
        }
        Assert.True(answer);
        // With a folder the files of all computers are gone; without one the answer is still true
        // and the files of A and B stay.
        Assert.Equal(isSignedIn ? 0 : 2, Directory.GetFiles(_shared).Length);
    }

    [Fact]
    public void Without_a_folder_nobody_waits_for_the_cloud()
    {
        const string Gift = """{"enabled":true,"min_inactive_days":30,"no_ads_days":2}""";
        // LastSeen is already set when Start returns, so the gift's bookkeeping ran without any
        // cloud to answer.
        using (Start("A", isSignedIn: false, gift: Gift))
            Assert.True(Preferences.Has("QZL.Reengagement.LastSeen"));
    }

    [Fact]
    public void The_makers_server_gets_what_has_changed_and_forgets_on_demand()
    {
        using var server = new ItemServer();
        // Works because Config has exactly one closing brace, at its end; a second one would get
        // the settings twice.
        var config = Config.Replace("}", $$""","server_save":true,"api_url":"{{server.Address}}"}""");
        using (Start("A", config: config))
        {
            Preferences.Set("deeds", 4);
            Preferences.Set("coins", "70");
        }
        // A version that is none keeps nobody waiting.
        foreach (var item in server.Items.Values)
            item["QZLPD.CloudSave/LocalDataVersion"] = JsonSerializer.SerializeToElement("none");
        using (Start("B", config: config))
            Assert.Equal("70", Preferences.GetText("coins"));
        Assert.All(server.Requests, static request => Assert.Contains("/program/items/", request));

        bool? answer = null;
        using (var b = Start("B", config: config))
        {
            UserDataSynchronizer.DeleteUserData(isDeleted => answer = isDeleted);
            Wait(b, () => answer != null);
        }
        Assert.True(answer);
        Assert.Empty(server.Items);
    }

    /// <summary>
    /// The highest number in the folder, or 0 when it is empty. Tests use it to see whether
    /// anything was uploaded and which file is the latest.
    /// </summary>
    long Number() => Directory.GetFiles(_shared).Select(Number).DefaultIfEmpty().Max();

    /// <summary>
    /// The number takes the eight bytes after the 32-byte hash.
    /// </summary>
    static long Number(string file) => BitConverter.ToInt64(File.ReadAllBytes(file), 32);

    static void SetNumber(string file, long number)
    {
        var bytes = File.ReadAllBytes(file);
        BitConverter.TryWriteBytes(bytes.AsSpan(32), number);
        // The hash covers everything from byte 32 on, so it has to be made anew after the number
        // is changed, or the file would count as damaged.
        SHA256.HashData(bytes.AsSpan(32), bytes);
        File.WriteAllBytes(file, bytes);
    }

    /// <summary>Whether another computer has saved, and whether the folder can be used, as far as a look into it tells.</summary>
    static bool HasNews(Computer computer)
    {
        bool? answer = null;
        // The folder weighs its files against this amount, so it has to be set before the look.
        // The answer comes through the callback in a later frame.
        CloudFolder.Done = Preferences.GetInt("deeds");
        CloudFolder.LookForNews(isNew => answer = isNew);
        Wait(computer, () => answer != null);
        return answer == true;
    }

    static bool IsOutOfReach(Computer computer)
    {
        // Called for its look into the folder, which brings IsOutOfReach up to date; its answer
        // does not matter here.
        HasNews(computer);
        return CloudFolder.IsOutOfReach;
    }

    /// <summary>
    /// Everything in the callback has to be set before the program begins, because the first
    /// synchronisation happens during the start. Being signed in means no more here than having a
    /// folder path. A different type for coins lets one computer break the rules of another.
    /// </summary>
    Computer Start(string computer, bool isSignedIn = true, string gift = "", DataType coins = DataType.String, string config = Config)
    {
        var run = new Computer(Path.Combine(_home, computer), _now = _now.AddHours(1), () =>
        {
            Analytics.Instance = _analytics;
            Resources.Register(nameof(CloudPrefsConfig), Rules(coins));
            // Reads deeds out of the saved texts; data without it count as 0. This is the amount
            // by which the folder decides where more was done.
            CloudFolder.Measure = static texts => QuasselJson.DeserializeOrDefault<Dictionary<string, object?>>(texts.GetValueOrDefault(UserDataSynchronizer.DataKey, ""))
                ?.GetValueOrDefault("deeds") is { } deeds ? Convert.ToInt64(deeds) : 0;
            RemoteConfigPanel.ModifiedParametersDict["QZL_user_data_config"] = config;
            if (gift != "")
                RemoteConfigPanel.ModifiedParametersDict["QZL_reengagement_config"] = gift;
            if (isSignedIn)
                CloudFolder.Path = _shared;
        });
        Settle(run);
        return run;
    }

    /// <summary>Lets the program run until the cloud has answered and everything is saved.</summary>
    static void Settle(Computer computer) =>
        Wait(computer, static () => !UserIdentification.IsRequesting() && !UserDataSynchronizer.IsRequesting() && !UserDataSynchronizer.IsSaving);

    static void Wait(Computer computer, Func<bool> condition)
    {
        // Runs at least five frames even if the condition already holds, since a request may only
        // begin in one of them, and at most 1000. The short sleep lets work on other threads go
        // on. The condition is asked repeatedly, so it must not change anything.
        for (var i = 0; i < 1000 && (i < 5 || !condition()); i++)
        {
            computer.Run.Host.Frames();
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }

    static CloudPrefsConfig Rules(DataType coins) => new()
    {
        IsActive = true,
        TrackedPlayerPrefKeys = new()
        {
            ["deeds"] = new(DataType.Int, UpdatePriority.Primary),
            ["coins"] = new(coins, UpdatePriority.Primary),
            ["marks"] = new(DataType.String, UpdatePriority.Primary),
        },
        TrackedPersistentDataKeys = new()
        {
            ["Journey_*"] = new() { ["Level"] = new(DataType.Int, UpdatePriority.Primary), ["*"] = new(DataType.String, UpdatePriority.Primary) },
            ["Wheel"] = new() { ["*"] = new(DataType.String, UpdatePriority.Primary) },
            ["Garden"] = new() { ["caught"] = new(DataType.String, UpdatePriority.Primary) },
        },
        SelectionRules = [KeyComparisonInfo.Higher("deeds")],
        CombinationRules = [KeyComparisonInfo.Higher("Journey_*/Level", "Journey_*/Stage"), KeyComparisonInfo.CombinedBy<Sum>("Garden/caught")],
    };

    /// <summary>Closes as its window does when the test is done with it.</summary>
    sealed class Computer(string folder, DateTime now, Action beforeStart) : IDisposable
    {
        public ProgramRun Run { get; } = new(folder: Directory.CreateDirectory(folder).FullName, now: now, beforeStart: beforeStart);

        public void Dispose()
        {
            // Closing comes before disposing because it is what saves and uploads; the next Start
            // relies on that.
            Run.Host.Close();
            Run.Dispose();
        }
    }

    sealed class Sum : IDataCombinator
    {
        public bool Combine(string? serverValue, string? localValue, out string finalValue, out string reason)
        {
            (finalValue, reason) = ($"{int.Parse(serverValue ?? "0") + int.Parse(localValue ?? "0")}", "");
            return true;
        }
    }
}
