/*
 * Checks that what is set within one PersistentData.SaveTogether, preferences included, gets to
 * the disk as a whole or not at all, whenever the program ends. A test runs a program on _data,
 * and Kill copies the data folder as it stands to a named folder below _killed. AfterRestart
 * starts another program on such a copy and reads coins, level and claim, where (0, 1, false) are
 * the defaults and mean that nothing was found. Kill has to come before the run is disposed, or
 * the copy would show a program that was closed in order.
 */
using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class SaveTogetherTests : IDisposable
{
    readonly string _data = Directory.CreateTempSubdirectory("velk").FullName;
    readonly string _killed = Directory.CreateTempSubdirectory("velk").FullName;

    public void Dispose()
    {
        Directory.Delete(_data, recursive: true);
        Directory.Delete(_killed, recursive: true);
    }

    [Fact]
    public void A_level_and_its_coins_are_on_the_disk_when_the_call_returns_and_none_of_them_before()
    {
        using (var run = new ProgramRun(folder: _data))
        {
            PersistentData.SaveTogether(() =>
            {
                Preferences.Set("coins", 10);
                PersistentData.Set("level", 2, "Progress");
                // Neither of these two saves may bring half of the work to the disk. The pause
                // gives a writer in the background time to do so, and the copy "halfway" would
                // show it.
                PersistentData.SaveAll();
                Preferences.Save();
                Thread.Sleep(300);
                Kill("halfway");
                // A call within a call belongs to the outer one, so the claim in another domain is
                // saved with the coins and the level.
                PersistentData.SaveTogether(() => PersistentData.Set("claimed", true, "Club"));
            });
            // Nothing is waited for here: the disk must be up to date as soon as the call returns.
            Kill();
        }
        Assert.Equal((0, 1, false), AfterRestart("halfway"));
        Assert.Equal((10, 2, true), AfterRestart());
        // And once more, after everything has come to its own file.
        Assert.Equal((10, 2, true), AfterRestart());
    }

    [Fact]
    public void What_changed_later_is_not_undone_by_what_was_saved_together()
    {
        using (var run = new ProgramRun(folder: _data))
        {
            PersistentData.SaveTogether(() => PersistentData.Set("level", 2, "Progress"));
            // From here on the level of 2 that was saved together is out of date. The restart has
            // to prefer the 7 from the domain's own file.
            PersistentData.DeleteDomain("Progress");
            PersistentData.Set("level", 7, "Progress");
            PersistentData.SaveAll();
            // No frame runs, so the preferences still hold the old content.
            Assert.True(SpinWait.SpinUntil(() => !PersistentData.IsSaving, TimeSpan.FromSeconds(20)));
            Kill();
        }
        Assert.Equal((0, 7, false), AfterRestart());
    }

    [Fact]
    public void A_domain_that_was_emptied_leaves_no_file_behind()
    {
        using (new ProgramRun(folder: _data))
        {
            PersistentData.SaveTogether(() => PersistentData.Set("level", 2, "Progress"));
            PersistentData.SaveTogether(() => PersistentData.Set("word", 2, "Daily_20260601"));
            PersistentData.DeleteDomain("Daily_20260601");
        }
        // The first start brings home what was on its way, the next one tidies; where something keeps it from that, the one after.
        Start();
        var copy = Path.Combine(_data, "QZL.Preferences", "Daily_20260601.copy");
        // CreateDirectory fails where a file has the same name, so the file goes first. The
        // directory then stands in the way of the copy during the next start.
        File.Delete(copy);
        Directory.CreateDirectory(copy);
        Start();
        Directory.Delete(copy);
        Start();
        // Only these two names are compared, so other files in the folder do not matter.
        Assert.Equal(["Progress"], Directory.GetFiles(Path.Combine(_data, "QZL.Preferences")).Select(Path.GetFileName).Where(static name => name is "Progress" or "Daily_20260601"));

        void Start()
        {
            using var run = new ProgramRun(folder: _data);
            // This has to hold in each of the three starts, also while the directory is in the
            // way.
            Assert.Equal((2, true), (PersistentData.Get("level", 1, "Progress"), SavedFiles.AreKept));
            run.Host.Frames(3);
        }
    }

    [Fact]
    public void Where_what_was_saved_together_is_damaged_the_own_file_of_a_domain_counts()
    {
        using (var run = new ProgramRun(folder: _data))
        {
            PersistentData.SaveTogether(() => PersistentData.Set("level", 7, "Progress"));
            // After the wait the level is on the disk twice, in the file of its domain and in the
            // QZL.Together line of the preferences. Only then can one stand in for the other.
            Assert.True(SpinWait.SpinUntil(() => !PersistentData.IsSaving, TimeSpan.FromSeconds(20)));
            Kill();
        }
        var file = Path.Combine(_killed, "end", "preferences");
        var whole = File.ReadAllText(file);
        var line = whole.IndexOf("QZL.Together", StringComparison.Ordinal);
        // Without the line that vouches for the file, as old versions wrote it.
        whole = whole[..(whole.IndexOf('\n', line) + 1)];
        // Starts behind the tab that follows the name and stops before the line break, so the
        // value is damaged one character at a time, each time from the whole text. The position is
        // part of the comparison and shows which character made it fail.
        for (var i = whole.IndexOf('\t', line) + 1; i < whole.Length - 1; i++)
        {
            File.WriteAllText(file, $"{whole[..i]}~{whole[(i + 1)..]}");
            Assert.Equal((i, 7), (i, AfterRestart().Level));
        }
    }

    [Fact]
    public void Where_the_preferences_are_damaged_after_a_kill_the_coins_of_a_level_are_still_there()
    {
        using (new ProgramRun(folder: _data))
        {
            // A lower amount is saved first, so that 10 after the damage can be told from an older
            // state.
            Preferences.Set("coins", 5);
            Preferences.Save();
            PersistentData.SaveTogether(static () =>
            {
                Preferences.Set("coins", 10);
                PersistentData.Set("level", 2, "Progress");
            });
            // This copy is taken before the wait, the one called "end" after it, so both sides of
            // the background write are covered.
            Kill("before the level has its own file");
            Assert.True(SpinWait.SpinUntil(static () => !PersistentData.IsSaving, TimeSpan.FromSeconds(20)));
            Kill();
        }
        Damage("end");
        Assert.Equal((10, 2, false), AfterRestart());

        // The next start brings the level home, and is killed, too.
        using (new ProgramRun(folder: Path.Combine(_killed, "before the level has its own file")))
        {
            Assert.True(SpinWait.SpinUntil(static () => !PersistentData.IsSaving, TimeSpan.FromSeconds(20)));
            // Kill copies the folder of the running program, which here is the earlier copy and
            // not _data.
            Kill("again");
        }
        Damage("again");
        Assert.Equal((10, 2, false), AfterRestart("again"));

        // Leaves only the torn beginning of a line, so neither the coins nor what was saved
        // together can be read from this file.
        void Damage(string name) => File.WriteAllText(Path.Combine(_killed, name, "preferences"), "i\tcoi");
    }

    [Fact]
    public void While_the_disk_refuses_the_coins_the_level_waits_for_them()
    {
        using (var run = new ProgramRun(folder: _data))
        {
            // A directory of this name keeps a file from being written there, and so the
            // preferences from being saved.
            Directory.CreateDirectory(Path.Combine(_data, "preferences.tmp"));
            PersistentData.SaveTogether(() =>
            {
                Preferences.Set("coins", 10);
                PersistentData.Set("level", 2, "Progress");
            });
            // Long enough for the level to be written if it did not wait for the coins. The copy
            // must show neither.
            Thread.Sleep(500);
            Kill();
            // Once the way is free, the program can still save both before it ends, and the next
            // one finds 10 and 2.
            Directory.Delete(Path.Combine(_data, "preferences.tmp"));
        }
        Assert.Equal((0, 1, false), AfterRestart());
        using (new ProgramRun(folder: _data))
            Assert.Equal((10, 2), (Preferences.GetInt("coins"), PersistentData.Get("level", 1, "Progress")));
    }

    [Fact]
    public async Task While_something_else_holds_the_preferences_for_a_moment_nobody_is_told_and_all_gets_to_the_disk()
    {
        using (var run = new ProgramRun(folder: _data))
        {
            // A short hold must not count as a failure, so any word from either event ends the
            // test.
            PersistentData.FailingChanged += static _ => Assert.Fail("It was told.");
            Preferences.FailingChanged += static _ => Assert.Fail("It was told.");
            await using (new FileStream(Path.Combine(_data, "preferences.tmp"), FileMode.Create, FileAccess.Write, FileShare.None))
            {
                // Ten saves pile up while the file is held. Only the last amount may be found in
                // the end.
                for (var coins = 1; coins <= 10; coins++)
                {
                    PersistentData.SaveTogether(() =>
                    {
                        Preferences.Set("coins", coins);
                        PersistentData.Set("level", 2, "Progress");
                    });
                }
                // Keeps the file held for at least 0.6 seconds of real time while frames go on.
                for (var i = 0; i < 60; i++, Thread.Sleep(10))
                    run.Host.Frames();
            }
            run.WaitFor(static () => !PersistentData.IsSaving && !Preferences.IsFailing);
            Kill();
        }
        Assert.Equal((10, 2, false), AfterRestart());
    }

    [Theory]
    [InlineData("preferences.tmp")]
    [InlineData("preferences.before.tmp")]
    public void Whoever_closes_the_game_waits_only_once_for_what_stays_held(string file)
    {
        var run = new ProgramRun(folder: _data);
        // Stays open to the end of the method, so the file is held through both Close and Dispose.
        using var backup = new FileStream(Path.Combine(_data, file), FileMode.Create, FileAccess.Write, FileShare.None);
        PersistentData.SaveTogether(() =>
        {
            Preferences.Set("coins", 10);
            PersistentData.Set("level", 2, "Progress");
        });

        // The lower bound shows that closing does wait for the file, the upper one that Close and
        // Dispose do not each wait the full time.
        var start = Stopwatch.GetTimestamp();
        run.Host.Close();
        run.Dispose();
        // The last second is for a computer that has other things to do.
        Assert.InRange(Stopwatch.GetElapsedTime(start).TotalSeconds, 2, 5);
    }

    [Fact]
    public async Task A_domain_that_something_else_holds_is_neither_set_aside_nor_replaced_nor_paid_for()
    {
        using (new ProgramRun(folder: _data))
            PersistentData.Set("level", 13, "Progress");
        var file = Path.Combine(_data, "QZL.Preferences", "Progress");

        using (var run = new ProgramRun(folder: _data))
        {
            // While the file cannot be read, Get gives the default of 1 and not the stored 13.
            await using (new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
                Assert.Equal(1, PersistentData.Get("level", 1, "Progress"));
            // The file is free again, but its content was never read. Saving now would replace 13
            // with 2, so the domain has to refuse.
            PersistentData.SaveTogether(() =>
            {
                Preferences.Set("coins", 10);
                PersistentData.Set("level", 2, "Progress");
            });
            run.Host.Frames();
            SavedFileFault? fault = null;
            // The fault is compared right after this, so Follow has to hand over at once what was
            // found earlier.
            SavedFiles.Follow(found => fault = found);
            Assert.Equal(SavedFileFault.OutOfReach, fault);
        }

        // The coins share the fate of the level: as 2 was not kept, the 10 coins are not there
        // either.
        using (new ProgramRun(folder: _data))
            Assert.Equal((0, 13), (Preferences.GetInt("coins"), PersistentData.Get("level", 1, "Progress")));
    }

    /// <summary>Keeps what a program that is killed now would leave behind.</summary>
    void Kill(string name = "end") => PowerCut.Copy(DataFolder.Path, Path.Combine(_killed, name));

    (int Coins, int Level, bool IsClaimed) AfterRestart(string name = "end")
    {
        // The program works on the copy itself, so a second call with the same name finds what the
        // first restart has left.
        using var run = new ProgramRun(folder: Path.Combine(_killed, name));
        return (Preferences.GetInt("coins"), PersistentData.Get("level", 1, "Progress"), PersistentData.Get("claimed", false, "Club"));
    }
}
