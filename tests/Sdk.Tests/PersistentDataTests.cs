/*
 * PersistentData keeps its values in one enciphered file for each domain, and these tests check
 * what survives restarts, cut-off saves, damaged files and a disk that refuses. The data folder
 * outlives the program run: Restart, or the run's own Restart with an action that tampers with
 * files in between, makes the values come from disk again. Saving goes on while frames run, so
 * SaveNow steps the host until no save is under way, and only then do tests look at the files.
 * KeyOf lets them write and read such files themselves.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Linq;
using System.Text;
using System.Threading;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Velk.Bench;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class PersistentDataTests : IDisposable
{
    readonly string _data = Directory.CreateTempSubdirectory("velk").FullName;
    ProgramRun _run;

    public PersistentDataTests() => _run = new ProgramRun(folder: _data);

    /// <summary>
    /// Each domain has a file of its own name here; values set without a domain go to "Default".
    /// </summary>
    string Folder => Path.Combine(_data, "QZL.Preferences");

    public void Dispose()
    {
        // Closing the program saves, so it has to end before its folder is deleted.
        _run.Dispose();
        Directory.Delete(_data, recursive: true);
    }

    [Fact]
    public void Values_come_back_after_a_restart_in_the_type_that_is_asked_for()
    {
        // The values are ones that a text format easily spoils: a number beyond the range of long,
        // NaN, a comma, and a text that looks like a list.
        PersistentData.Set("int", 7);
        PersistentData.Set("large", ulong.MaxValue);
        PersistentData.Set("float", 1.5f);
        PersistentData.Set("nan", double.NaN);
        PersistentData.Set("char", ',');
        PersistentData.Set("text", "[1,2]");
        PersistentData.Set("day", DayOfWeek.Friday);
        PersistentData.Set("list", new List<int> { 1, 2 });
        PersistentData.Set("gone", "x");
        // Setting null removes the key, as line for line the checks below expect of "gone".
        PersistentData.Set("gone", null);
        PersistentData.Set("other", 1, "Wheel");

        Restart();

        Assert.Equal(7, PersistentData.Get<int>("int"));
        Assert.Equal(ulong.MaxValue, PersistentData.Get<ulong>("large"));
        Assert.Equal(1.5f, PersistentData.Get<float>("float"));
        Assert.Equal(double.NaN, PersistentData.Get<double>("nan"));
        Assert.Equal(',', PersistentData.Get<char>("char"));
        Assert.Equal("[1,2]", PersistentData.Get<string>("text"));
        // The stored type does not bind the reader: the same entry is a string above and a list
        // here.
        Assert.Equal([1, 2], PersistentData.Get<List<int>>("text")!);
        Assert.Equal(DayOfWeek.Friday, PersistentData.Get<DayOfWeek>("day"));
        Assert.Equal([1, 2], PersistentData.Get<List<int>>("list")!);
        Assert.False(PersistentData.Has("gone"));
        Assert.False(PersistentData.Has("other"));
        Assert.Equal(5, PersistentData.Get("missing", () => 5, ""));
    }

    [Fact]
    public void A_domain_without_values_has_no_file()
    {
        PersistentData.Set("a", 1, "Wheel");
        SaveNow();
        Assert.True(File.Exists(Path.Combine(Folder, "Wheel")));

        // With its last value gone, the domain must leave nothing behind, neither its file nor a
        // copy.
        PersistentData.Delete("a", "Wheel");
        SaveNow();
        Assert.Empty(Directory.GetFiles(Folder));
    }

    /// <summary>What a kill can leave: the old file beside any part of the new one. The long run really kills.</summary>
    [Fact]
    public void A_save_cut_short_leaves_the_old_values_or_the_new_ones()
    {
        var file = Path.Combine(Folder, "Default");
        // The digits of 0 to 499 make a text of 1390 characters, so there are many different
        // places to cut the file.
        PersistentData.Set("text", string.Concat(Enumerable.Range(0, 500)));
        PersistentData.Set("number", 1);
        SaveNow();
        var old = File.ReadAllBytes(file);
        PersistentData.Set("number", 2);
        SaveNow();
        var whole = File.ReadAllBytes(file);

        var random = new Random(1);
        // Next stays below its bound, so the full length has to be added by hand, as is the empty
        // file. The fixed seed repeats the same cuts in every run.
        foreach (var length in Enumerable.Range(0, 200).Select(_ => random.Next(whole.Length)).Append(0).Append(whole.Length))
        {
            // Lays out the disk as a kill would leave it, then has the domain read anew.
            File.WriteAllBytes(file, old);
            File.WriteAllBytes(file + ".tmp", whole[..length]);
            PersistentData.ReloadDomain();

            // A draft counts only when it is complete: at full length its 2 wins, at any shorter
            // length the old file's 1 stays.
            Assert.Equal(length == whole.Length ? 2 : 1, PersistentData.Get<int>("number"));
            Assert.False(File.Exists(file + ".tmp"));
        }
    }

    [Fact]
    public void Half_a_draft_that_cannot_be_set_aside_keeps_nobody_from_saving()
    {
        PersistentData.Set("number", 1);
        SaveNow();
        _run.Restart(() =>
        {
            File.WriteAllText(Path.Combine(Folder, "Default.tmp"), "half");
            // A folder takes the name to which the half draft would be moved, so setting it aside
            // fails.
            Directory.CreateDirectory(Path.Combine(Folder, "Default.tmp.corrupted"));
        });
        Assert.Equal(1, PersistentData.Get("number", 0));
        PersistentData.Set("number", 2);

        // The value must have reached the disk although the useless draft was in the way of the
        // save.
        _run.Restart();
        Assert.Equal(2, PersistentData.Get("number", 0));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("[1]")]
    [InlineData("7")]
    [InlineData("{\"number\":1")]
    public void A_file_that_holds_no_whole_domain_is_set_aside(string content)
    {
        // Nothing has been saved yet, so the folder may not be there.
        Directory.CreateDirectory(Folder);
        var file = Path.Combine(Folder, "Wheel");
        // Enciphered with the right key, so it can only be the content that is refused: nothing,
        // no values, a list, a number, or an object without its end.
        File.WriteAllBytes(file, QuasselEncryption.Encrypt(Encoding.UTF8.GetBytes(content), KeyOf("Wheel")));

        Assert.False(PersistentData.Has("number", "Wheel"));
        Assert.True(File.Exists(file + ".corrupted"));
    }

    [Theory]
    [InlineData("damaged")]
    [InlineData("empty")]
    [InlineData("gone")]
    public void Where_the_disk_spoils_a_file_its_copy_has_all_but_what_was_deleted(string state)
    {
        PersistentData.Set("number", 1);
        PersistentData.Set("secret", 1);
        SaveNow();
        // The secret was in the first save only. A copy that lagged behind would bring it back,
        // and would have 1 for the number.
        PersistentData.Delete("secret");
        PersistentData.Set("number", 2);
        SaveNow();
        var file = Path.Combine(Folder, "Default");
        _run.Restart(() =>
        {
            // The three states are no file, a file of 0 bytes and one cut to its first 20 bytes.
            if (state == "gone")
                File.Delete(file);
            else
                File.WriteAllBytes(file, File.ReadAllBytes(file)[..(state == "empty" ? 0 : 20)]);
        });
        SavedFileFault? fault = null;
        SavedFiles.Follow(found => fault = found);

        // Reading finds the damage and falls back on the copy; the report to followers is awaited
        // only after the next frame.
        Assert.Equal((2, false), (PersistentData.Get("number", 0), PersistentData.Has("secret")));
        _run.Host.Frames();
        Assert.Equal(SavedFileFault.Replaced, fault);
        // A missing file leaves nothing to set aside.
        Assert.Equal(state != "gone", File.Exists(file + ".corrupted"));
        _run.Restart();
        Assert.Equal(2, PersistentData.Get("number", 0));
    }

    [Fact]
    public void What_systems_and_file_services_leave_among_the_saves_is_no_damage_of_ours()
    {
        PersistentData.Set("number", 1, "Race");
        PersistentData.Set("number", 2, "Wheel");
        SaveNow();
        string[] foreign = [".DS_Store", "desktop.ini", "Race (conflicted copy)", "Race (conflicted copy).copy"];
        _run.Restart(() =>
        {
            // These are copies of a real save, so it must be the names that keep them out of the
            // entries.
            foreach (var name in foreign)
                File.Copy(Path.Combine(Folder, "Race"), Path.Combine(Folder, name));
            // One real damage in the same run shows that reports do arrive; exactly one is
            // expected, and none for the foreign files.
            File.WriteAllText(Path.Combine(Folder, "Wheel"), "damaged");
        });
        List<SavedFileFault> faults = [];
        SavedFiles.Follow(faults.Add);

        // Wheel is listed although its file is spoilt, as its copy steps in.
        Assert.Equal(["Race/number", "Wheel/number"], PersistentData.GetEntries().Order());
        _run.Host.Frames();
        Assert.Equal([SavedFileFault.Replaced], faults);
        Assert.All(foreign, name => Assert.True(File.Exists(Path.Combine(Folder, name))));
    }

    /// <summary>The long run is a benchmark command; this one keeps watch.</summary>
    [Fact]
    public void No_file_brings_the_reader_down_and_no_damage_is_taken_for_a_domain() =>
        Assert.Empty(StoreFuzzing.Failures(seed: 1, count: 6000));

    [Fact]
    public void A_small_file_that_unfolds_into_a_huge_one_is_refused()
    {
        using var compressed = new MemoryStream();
        // The object is whole and valid, but with the 8 characters around the spaces it is just
        // over the limit, so only its size speaks against it. Closing the gzip stream writes its
        // end before the bytes are taken.
        using (var gzip = new GZipStream(compressed, CompressionLevel.Fastest))
            gzip.Write(Encoding.UTF8.GetBytes($"{{\"a\":\"{new string(' ', PersistentData.PersistentDataFile.LargestContent)}\"}}"));
        Directory.CreateDirectory(Folder);
        File.WriteAllBytes(Path.Combine(Folder, "Wheel"), QuasselEncryption.Encrypt(compressed.ToArray(), KeyOf("Wheel")));

        Assert.False(PersistentData.Has("a", "Wheel"));
    }

    [Fact]
    public void Deleting_everything_keeps_the_preserved_domains_also_while_they_are_being_saved()
    {
        Directory.CreateDirectory(Folder);
        for (var round = 0; round < 10; round++)
        {
            PersistentData.Set("kept", round, "System");
            PersistentData.Set("kept", round);
            PersistentData.Set("lost", round, "Wheel");
            File.WriteAllText(Path.Combine(Folder, "Stray"), "");
            // In even rounds the deletion meets a save that has just begun, in odd rounds only
            // unsaved changes.
            if (round % 2 == 0)
                PersistentData.SaveAll();

            // The empty name stands for the default domain, so "System" and the default are
            // spared, while Wheel and the stray file go.
            PersistentData.DeleteAll("System", "");
            // Set right after the deletion, this must not be swept away by a save or deletion
            // still going on.
            PersistentData.Set("new", round, "Wheel");
            Restart();

            // The fallback of -1 occurs in no round, so a lost value cannot pass for a kept one.
            Assert.Equal((round, round), (PersistentData.Get<int>("kept", -1, "System"), PersistentData.Get("kept", -1)));
            Assert.Equal((false, round), (PersistentData.Has("lost", "Wheel"), PersistentData.Get("new", -1, "Wheel")));
            Assert.False(File.Exists(Path.Combine(Folder, "Stray")));
        }
    }

    [Fact]
    public void What_the_disk_refuses_is_told_and_saved_when_it_can_be()
    {
        var told = new List<bool>();
        PersistentData.FailingChanged += told.Add;
        PersistentData.Set("number", 1);
        SaveNow();

        // A folder in the place of the file that is written first: nothing can be saved, whoever runs the test.
        var obstacle = Directory.CreateDirectory(Path.Combine(Folder, "Default.tmp"));
        PersistentData.Set("number", 2);
        // Nobody asks for a save here: the change alone leads to the attempt whose failure is
        // told. The last good file stays in place.
        WaitFor(() => told.SequenceEqual([true]));
        Assert.True(File.Exists(Path.Combine(Folder, "Default")));

        // Who leaves may not come back.
        var isTriedAgain = false;
        // Notes whether a save is under way at the moment of the pause.
        AppPauseTracker.AddPersistentPauseStateChangedListener(_ => isTriedAgain = PersistentData.IsSaving);
        _run.Host.Pause(true);
        Assert.True(isTriedAgain);

        obstacle.Delete();
        PersistentData.SaveAll();
        // Exactly one true and one false: the event tells changes of state and does not repeat
        // itself for each failed attempt.
        WaitFor(() => told.SequenceEqual([true, false]));
        Restart();
        Assert.Equal(2, PersistentData.Get<int>("number"));
    }

    [Fact]
    public void Nobody_waits_for_a_save_that_will_not_be_made()
    {
        PersistentData.Set("number", 1);
        SavedFiles.AreKept = false;
        // The change can no longer be written, yet IsSaving has to become false, or whoever waits
        // for it would wait for ever.
        WaitFor(() => !PersistentData.IsSaving);
    }

    [Fact]
    public void Closing_the_program_saves_what_has_just_changed()
    {
        PersistentData.Set("number", 1);
        _run.Host.Close();
        var file = File.ReadAllBytes(Path.Combine(Folder, "Default"));

        // The first two bytes are the gzip signature, so the file was written on closing,
        // compressed first and enciphered afterwards.
        Assert.Equal([0x1F, 0x8B], QuasselEncryption.Decrypt(file, KeyOf("Default"))[..2]);
    }

    /// <summary>
    /// Words have four bytes, and at least two are used: 5 bytes are filled up to 8, a single byte
    /// as well, while 64 need nothing.
    /// </summary>
    [Theory]
    [InlineData(5, 8)]
    [InlineData(1, 8)]
    [InlineData(64, 64)]
    public void Enciphered_bytes_come_back_filled_up_to_whole_words(int length, int filled)
    {
        var bytes = Enumerable.Range(1, length).Select(i => (byte)i).ToArray();

        var enciphered = QuasselEncryption.Encrypt(bytes, "abcd");

        Assert.Equal(filled, enciphered.Length);
        // Short keys are repeated and long ones cut at 16 characters, so "abcd" and this longer
        // key are the same. The filling comes back as zeros, which the caller has to cope with.
        Assert.Equal(bytes.Concat(new byte[filled - length]), QuasselEncryption.Decrypt(enciphered, "abcdabcdabcdabcdX"));
        Assert.NotEqual(bytes, QuasselEncryption.Decrypt(enciphered, "abce")[..length]);
    }

    [Fact]
    public void The_cipher_is_the_common_one() =>
        // Checked against an independent implementation; files of earlier versions depend on it.
        Assert.Equal("C9534B2BDD0A84387CB69D83", Convert.ToHexString(QuasselEncryption.Encrypt("Hello, World"u8.ToArray(), "0123456789abcdef")));

    /// <summary>
    /// Has to match the way the store makes a domain's key, or the files written by these tests
    /// would be refused for the wrong reason.
    /// </summary>
    static string KeyOf(string domain) => Convert.ToBase64String(Encoding.UTF8.GetBytes(domain)) + "4718";

    void Restart()
    {
        // The old run must be closed first, as that writes its last changes, which the new one
        // then reads.
        _run.Dispose();
        _run = new ProgramRun(folder: _data);
    }

    void SaveNow()
    {
        PersistentData.SaveAll();
        // The save needs frames to finish, and WaitFor supplies them.
        WaitFor(() => !PersistentData.IsSaving);
    }

    /// <summary>
    /// Steps a frame before each look at the condition and fails the test after 20 seconds.
    /// </summary>
    void WaitFor(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        _run.Host.Frames();
        return condition();
    }, TimeSpan.FromSeconds(20)));
}
