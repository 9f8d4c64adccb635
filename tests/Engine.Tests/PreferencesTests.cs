/*
 * Checks that preferences outlive restarts, damaged files, failing saves and files that something
 * else holds. Each test has a HeadlessProgram with a folder of its own; the action given to
 * Restart runs after the program has closed and before it starts again, which is where files are
 * damaged or locked. Beside "preferences" lie a draft ending in .tmp, a copy ending in .before
 * and, after damage, what was put aside as .corrupted. Faults found while loading are told through
 * SavedFiles.Follow, failing saves through FailingChanged.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class PreferencesTests
{
    /// <summary>
    /// The longest a test waits for something in real time. One that passes goes on as soon as its
    /// condition holds.
    /// </summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    [Fact]
    public void Values_of_every_kind_come_back_and_reach_the_disk_within_a_second()
    {
        using var program = new HeadlessProgram();
        // Tab and line break separate the entries of the file itself, so they have to be escaped,
        // and so does the backslash.
        Preferences.Set("text", "one\ttab, a \\ and\na line");
        Preferences.Set("int", int.MinValue);
        Preferences.Set("float", 0.1f);
        program.Host.Run(1.1);
        // The file need not be there when Run returns, so this waits for it in real time.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(Path.Combine(program.Folder, "preferences")), Patience));

        program.Restart();

        Assert.Equal("one\ttab, a \\ and\na line", Preferences.GetText("text"));
        Assert.Equal(int.MinValue, Preferences.GetInt("int"));
        Assert.Equal(0.1f, Preferences.GetFloat("float"));
        // The key exists but holds a text, so asking for a number gives the fallback.
        Assert.Equal(7, Preferences.GetInt("text", 7));
    }

    [Fact]
    public void Without_a_copy_a_damaged_file_costs_only_its_damaged_lines_and_a_draft_left_by_a_kill_costs_nothing()
    {
        using var program = new HeadlessProgram();
        Preferences.Set("kept", 5);
        Preferences.Set("lost", 6);
        var file = Path.Combine(program.Folder, "preferences");

        program.Restart(() =>
        {
            File.WriteAllText(file, File.ReadAllText(file).Replace("i\tlost\t6", "i\tlost\t\0\0"));
            File.WriteAllText(file + ".tmp", "i\tke");
            // With the copy at hand the whole file would be replaced by it. Without it, the lines
            // are judged one by one.
            File.Delete(file + ".before");
        });

        Assert.Equal(5, Preferences.GetInt("kept"));
        Assert.False(Preferences.Has("lost"));
        Assert.True(File.Exists(file + ".corrupted"));
        Assert.Contains("1 damaged lines", program.Log);
    }

    [Theory]
    [InlineData(0.5, 1)]
    [InlineData(0.9, 1)]
    [InlineData(0, 0)]
    public void Of_a_file_that_lost_a_part_nothing_counts_but_its_copy(double kept, int copies)
    {
        using var program = new HeadlessProgram();
        var file = Path.Combine(program.Folder, "preferences");
        // Saved twice with different coins, so a copy that lags one save behind would bring back 1
        // instead of 2.
        for (var coins = 1; coins <= 2; coins++)
        {
            Preferences.Set("coins", coins);
            Preferences.Set("name", "Ada");
            Preferences.Set("hints", 3);
            Preferences.Save();
        }

        program.Restart(() =>
        {
            var lines = File.ReadAllLines(file);
            if (kept == 0)
                File.Delete(file);
            else
                File.WriteAllText(file, string.Join('\n', lines[..(int)(lines.Length * kept)]) + "\n");
        });
        SavedFileFault? fault = null;
        // The fault was found during the restart, before anyone followed, and is still handed
        // over.
        SavedFiles.Follow(found => fault = found);

        Assert.Equal((2, "Ada", 3), (Preferences.GetInt("coins"), Preferences.GetText("name"), Preferences.GetInt("hints")));
        Assert.Equal(SavedFileFault.Replaced, fault);
        Assert.Equal(copies, Directory.GetFiles(program.Folder, "*.corrupted").Length);

        // And it stays so.
        program.Restart();
        Assert.Equal(2, Preferences.GetInt("coins"));
        SavedFiles.Follow(static found => Assert.Fail($"{found}"));
    }

    [Fact]
    public void A_pause_saves_at_once_as_the_player_may_not_come_back()
    {
        using var program = new HeadlessProgram();
        Preferences.Set("coins", 5);
        program.Host.Pause(true);
        // Read right after the pause, with no frame and no waiting between: the pause itself has
        // to finish writing.
        Assert.Contains("coins\t5", File.ReadAllText(Path.Combine(program.Folder, "preferences")));
    }

    [Fact]
    public void A_save_that_fails_stays_owed_and_is_tried_again()
    {
        using var program = new HeadlessProgram();
        var blocker = Path.Combine(program.Folder, "preferences.tmp");
        // A folder with the draft's name makes each attempt to write the draft fail.
        Directory.CreateDirectory(blocker);
        var told = new List<bool>();
        Preferences.FailingChanged += told.Add;
        Preferences.Set("key", 1);
        RunUntil(() => told.SequenceEqual([true]));

        Directory.Delete(blocker);
        // Nothing is set again: the value is still owed, and running frames is enough to have it
        // tried once more.
        RunUntil(() => told.SequenceEqual([true, false]));
        program.Restart();
        Assert.Equal(1, Preferences.GetInt("key"));

        void RunUntil(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
        {
            program.Host.Frames();
            return condition();
        }, Patience));
    }

    [Theory]
    [InlineData(300)]
    [InlineData(60_000)]
    public async Task Whoever_closes_the_game_while_something_else_holds_the_file_loses_nothing_and_only_a_long_hold_is_told(int heldFor)
    {
        using var program = new HeadlessProgram();
        var told = new List<bool>();
        Preferences.FailingChanged += told.Add;
        using var isFree = new CancellationTokenSource(heldFor);
        var scanner = new FileStream(Path.Combine(program.Folder, "preferences.tmp"), FileMode.Create, FileAccess.Write, FileShare.None);
        // The delay ends when the token is cancelled, by its timer or by the test, and the
        // continuation runs after a cancelled task too.
        var release = Task.Delay(Timeout.Infinite, isFree.Token).ContinueWith(_ => scanner.Dispose(), TaskScheduler.Default);
        Preferences.Set("coins", 5);
        for (var save = 0; save < 5; save++)
            Preferences.Save();
        // Saving again and again during a short hold is no failure yet, so nobody is told.
        Assert.Empty(told);
        if (heldFor > 1000)
        {
            // Lets four seconds pass in one frame, which makes the hold a long one; the next save
            // tells of it.
            program.Host.Frame(4);
            Preferences.Save();
            Assert.Equal([true], told);
            await isFree.CancelAsync();
            await release;
        }
        // With 300 milliseconds the file may still be held here, so closing has to wait for it
        // rather than give the coins up.
        program.Restart();
        Assert.Equal(5, Preferences.GetInt("coins"));
        await release;
    }

    [Fact]
    public void A_run_that_is_not_kept_closes_whatever_is_held()
    {
        using var program = new HeadlessProgram();
        using var scanner = new FileStream(Path.Combine(program.Folder, "preferences.tmp"), FileMode.Create, FileAccess.Write, FileShare.None);
        Preferences.Set("coins", 5);
        Preferences.Save();
        Assert.True(Preferences.IsHeld);
        // The scanner lets go only when this method ends, so a close that waited for it would wait
        // in vain.
        SavedFiles.AreKept = false;
        program.Host.Close();
    }

    [Theory]
    [InlineData(2000, true)]
    [InlineData(5000, false)]
    public async Task A_file_that_something_else_holds_is_waited_for_and_never_replaced_by_less(int heldFor, bool isRead)
    {
        using var program = new HeadlessProgram();
        Preferences.Set("level", 13);
        var file = Path.Combine(program.Folder, "preferences");
        Task release = Task.CompletedTask;

        program.Restart(() =>
        {
            var scanner = new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
            release = Task.Delay(heldFor, TestContext.Current.CancellationToken).ContinueWith(_ => scanner.Dispose(), TaskScheduler.Default);
        });
        var faults = new List<SavedFileFault>();
        SavedFiles.Follow(faults.Add);
        Assert.Equal(isRead ? 13 : 0, Preferences.GetInt("level"));
        Assert.Equal(isRead ? [] : [SavedFileFault.OutOfReach], faults);
        // When the file could not be read, this run knows nothing of level 13. What it sets is
        // dropped, as writing it would replace the whole file by less: after the next start level
        // is 13 and coins 0.
        Preferences.Set("coins", 5);
        await release;

        program.Restart();
        Assert.Equal((13, isRead ? 5 : 0), (Preferences.GetInt("level"), Preferences.GetInt("coins")));
    }

    [Fact]
    public void An_empty_file_is_damage_unless_there_is_nothing_to_keep()
    {
        using var program = new HeadlessProgram();
        var file = Path.Combine(program.Folder, "preferences");
        var faults = new List<SavedFileFault>();
        Preferences.Set("key", 1);

        program.Restart(() =>
        {
            File.WriteAllText(file, "");
            File.Delete(file + ".before");
        });
        SavedFiles.Follow(faults.Add);
        Assert.Equal([SavedFileFault.Damaged], faults);
        Assert.True(File.Exists(file + ".corrupted"));

        Preferences.Set("key", 1);
        // Now the file is empty because everything was deleted. The list still has its one fault
        // from before, so the restart has added none.
        Preferences.DeleteAll();
        program.Restart();
        SavedFiles.Follow(faults.Add);
        Assert.Single(faults);
    }

    [Fact]
    public void What_is_deleted_for_good_leaves_nothing_not_even_a_damaged_copy()
    {
        using var program = new HeadlessProgram();
        Preferences.Set("name", "Ada");
        Preferences.Save();
        File.WriteAllText(Path.Combine(program.Folder, "preferences.corrupted"), "t\tname\tAda");

        Preferences.DeleteForGood();
        // Set again after the deletion, and even so the close must not write it back.
        Preferences.Set("name", "Ada");
        program.Host.Close();

        Assert.Empty(Directory.GetFiles(program.Folder, "preferences*"));
    }
}
