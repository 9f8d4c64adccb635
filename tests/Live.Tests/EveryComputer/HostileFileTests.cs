/*
 * Puts spoiled saves into the shared folder and checks that the game starts, plays a level and
 * goes on sharing. Share restores the same starting point for each file, adds the file made by
 * HostileFile, and lets the second computer play and then the first, which has to find the
 * second's mark. Play runs one computer from start to close and fails on any exception in its log.
 * One theory skips all this and asks GameKeys.MeasureDeeds directly whether a journey is
 * plausible.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Text.Json;
using System.Threading;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Velk.Desktop;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

/// <summary>A few files each. Whoever changes what is stored lets thousands come: VELK_FILES and VELK_SEED say how many, and which.</summary>
public sealed class HostileFileTests : IDisposable
{
    /// <summary>
    /// The second computer writes this entry and the first looks for it. That shows that data
    /// really went across, not just that both games started.
    /// </summary>
    const string Mark = "diary";
    const string MarkDomain = "UserStatsSnapshots";

    readonly string _home = Directory.CreateTempSubdirectory("velk").FullName;

    /// <summary>Everything as it was before a file came.</summary>
    readonly string _before = Directory.CreateTempSubdirectory("velk").FullName;

    /// <summary>
    /// Lies within _home, so it is put back together with the computers' own folders.
    /// </summary>
    string Shared => Path.Combine(_home, "shared");

    public void Dispose()
    {
        Directory.Delete(_home, recursive: true);
        Directory.Delete(_before, recursive: true);
    }

    [Fact]
    public void Whatever_stands_in_a_shared_file_each_computer_starts_and_shares()
    {
        var faults = new List<string>();
        // The seed makes the file, so a failure can be repeated by its number: with VELK_SEED 40
        // and VELK_FILES 2 the files 40 and 41 are tried.
        var first = SharedJourneyTests.Read("VELK_SEED", 1);
        for (var seed = first; seed < first + SharedJourneyTests.Read("VELK_FILES", 3); seed++)
        {
            var file = HostileFile.Create(new Random(seed), out var changes);
            // Faults are gathered so that one bad file does not hide those after it. The changed
            // values are kept with each, and the message shows the first five.
            if (Record.Exception(() => Share(file)) is { } fault)
                faults.Add($"File {seed}: {fault}\n{changes}\n");
        }
        Assert.True(faults.Count == 0, $"{faults.Count} files: {string.Join('\n', faults.Take(5))}");
    }

    [Theory]
    [InlineData("PeriodLockedConfig/daily_puzzle", "[null]", 100)]
    [InlineData("UserProgress_english/Level", int.MaxValue, 100)]
    // The last number that a save can have.
    [InlineData("UserProgress_english/Level", 60, (1L << 48) - 1)]
    public void Neither_a_senseless_value_nor_a_senseless_number_stops_the_journey(string key, object value, long number) =>
        Share(HostileFile.Create(key, value, number));

    /// <summary>
    /// MeasureDeeds gives null for a journey that is not to be taken over. One value is changed at
    /// a time, so the verdict hangs on that value alone. It depends on the key as well: 2147483647
    /// is refused as a count of words and allowed as a nickname.
    /// </summary>
    [Theory]
    [InlineData("UserProgress_english/Level", 60, true)]
    [InlineData("UserProgress_english/Level", int.MaxValue, false)]
    [InlineData("UserProgress_english/Level", -3, false)]
    [InlineData("UserProgress_english/Level", "abc", false)]
    [InlineData("Journey.Deeds", int.MaxValue, false)]
    [InlineData("QZL.Progress", int.MaxValue, false)]
    [InlineData("QZL.TotalMoneySpent", 1e30, false)]
    [InlineData("UserStats/word", "2147483647", false)]
    [InlineData("Voyage/Counted", "2147483647", false)]
    [InlineData("Voyage/Counted", "-2147483648", false)]
    [InlineData("FinalInventory.coin", "0099999999", true)]
    [InlineData("FinalInventory.coin", "abc", false)]
    [InlineData("FinalInventory.coin", "", false)]
    [InlineData("FinalInventory.coin", "-5", false)]
    [InlineData("ImmediateInventory.hint", "9999999999", false)]
    [InlineData("FinalInventory.double_trail.Expr", "3155378975999999999", false)]
    // Dates have more digits than any count, and a player may be called anything.
    [InlineData("RateUs/LastShownUtcTicks", "639171252039999840", true)]
    [InlineData("UserProfile/CustomNick", "2147483647", true)]
    public void What_nobody_can_have_come_to_by_playing_is_not_taken_over(string key, object value, bool isPlausible) =>
        Assert.Equal(isPlausible, GameKeys.MeasureDeeds(JsonSerializer.Serialize(HostileFile.Change(key, value))) != null);

    [Theory]
    [InlineData(long.MaxValue, """{"Computer":"a","Texts":{}}""")]
    [InlineData(-1, """{"Computer":"a","Texts":{}}""")]
    [InlineData(100, "null")]
    [InlineData(100, "[]")]
    [InlineData(100, """{"Computer":null,"Texts":{}}""")]
    [InlineData(100, """{"Computer":"a","Texts":{"QZL.TervinID":null}}""")]
    public void A_file_that_no_program_writes_is_left_out_and_named_in_the_log(long number, string content)
    {
        // The file is passed over, yet Share still demands that both computers play and exchange
        // the mark.
        var log = Share(HostileFile.Write(number, content));
        Assert.Contains("hostile.journey", log);
    }

    /// <summary>
    /// A file comes into the folder in which a computer has saved already. Another one goes on with it, and the first with what that made of
    /// it.
    /// </summary>
    string Share(byte[] file)
    {
        // Only the first call in a test plays this beginning. Later files start from the copy,
        // which saves time and keeps one file's damage away from the next.
        if (!Directory.Exists(Shared))
        {
            Directory.CreateDirectory(Shared);
            Play("first", touches: 5, static () => { });
            Copy(_home, _before);
        }
        // Deleted whole, so that nothing of the file before remains, not even the second
        // computer's data.
        Directory.Delete(_home, recursive: true);
        Copy(_before, _home);
        File.WriteAllBytes(Path.Combine(Shared, "Velk-hostile.journey"), file);
        // Fifty touches against the five of the first computer put the second ahead, so the first
        // has to follow it.
        var log = Play("second", touches: 50, static () => PersistentData.Set(Mark, "second", MarkDomain));
        // The first computer adds nothing of its own before it looks for the mark. The logs of
        // both are returned, as either may name the file.
        return log + Play("first", touches: 0, static () => Assert.Equal("second", PersistentData.Get(Mark, "", MarkDomain)));
    }

    static void Copy(string from, string to)
    {
        // Takes only the folders: the computers and the shared one are all that the tests put
        // directly into _home.
        foreach (var folder in Directory.GetDirectories(from))
            PowerCut.Copy(folder, Path.Combine(to, Path.GetFileName(folder)));
    }

    string Play(string computer, int touches, Action play)
    {
        using var program = new HeadlessProgram(Composition.Create(cloudFolder: Shared), new AppOptions { DataFolder = Path.Combine(_home, computer) });
        // Which of the two comes first depends on the save, so either will do. Only then are there
        // data for play to write or check.
        RunTo("Menu", "Game");
        play();
        // Outside the picture, so the touches are counted but press nothing.
        for (; touches > 0; touches--)
            program.Host.Tap(new Vector2(-1000, -1000));
        // Loads a level whatever scene the game began in, so that the taken-over values are also
        // used there.
        Scenes.Find<Viewer>()!.Resolve<SceneLoader>().Load(Scene.Game, skipTransition: true);
        program.Host.Run(1);
        RunTo("Game");
        program.Host.Close();
        // Read after closing, so that faults while saving count too, as do exceptions that the
        // game has caught and only logged.
        var faults = string.Join('\n', program.Lines.Where(static line => line.Kind == LogKind.Exception));
        Assert.True(faults == "", faults);
        return program.Log;

        void RunTo(params string[] scenes)
        {
            for (var i = 0; i < 10_000 && !scenes.Contains(Scenes.Active.Name); i++)
            {
                // Answers to these requests come in real time. While one is pending, it goes on by
                // single frames and sleeps a little; otherwise it takes five frames at once to be
                // quicker.
                var isWaiting = UserIdentification.IsRequesting() || UserDataSynchronizer.IsRequesting();
                program.Host.Frames(isWaiting ? 1 : 5);
                if (isWaiting)
                    Thread.Sleep(1);
            }
            // Reached also when the 10,000 turns are used up; the log then tells where the start
            // got stuck.
            Assert.True(scenes.Contains(Scenes.Active.Name), program.Log);
        }
    }
}
