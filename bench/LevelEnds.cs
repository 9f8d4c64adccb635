/*
 * Checks that progress survives a game killed at a random moment. Run starts six workers, each
 * with its own data folder, and RunAndKill launches this same program as a child that plays in
 * PlayForever until it is killed. Parent and child talk through standard output: "level", a number
 * and points, or "told" and a dialog's title. Run compares these lines across runs: a level must
 * not go back, and the points seen on a level must be the same each time.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform.Dialogs;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;
using Velk.Desktop;
using Velk.Tests;

namespace Velk.Bench;

/// <summary>
/// Plays level after level with a finger, kills the whole game at any moment and looks at what is left. In every third run another
/// program holds one of the files while the game starts. Arguments: how many runs.
/// </summary>
static class LevelEnds
{
    const string Child = "--child";
    const int Workers = 6;

    /// <summary>Seconds until the last of a level's end has been shown.</summary>
    const double WholeEnd = 6;

    /// <summary>
    /// Relative to the data folder; the parity of the run picks one.
    /// </summary>
    static readonly string[] Held = ["preferences", Path.Combine("QZL.Preferences", "UserProgress_english")];

    public static int Run(string[] arguments)
    {
        // Exactly these two arguments make this process the game, which plays until its parent
        // kills it.
        if (arguments is [Child, var home])
            return PlayForever(home);

        var runs = arguments.Length > 0 ? int.Parse(arguments[0], CultureInfo.InvariantCulture) : 300;
        var (ends, failures) = (0, 0);
        var told = new SortedDictionary<string, int>();
        // Whoever is on a level has earned the same on the way there, however often the game was killed.
        var earned = new ConcurrentDictionary<int, int>();
        // The runs of one worker follow each other on the same folder, so each game continues from
        // what the last kill left. The seed is the worker's number, which repeats the random
        // delays.
        Parallel.For(0, Workers, worker =>
        {
            var folder = Directory.CreateTempSubdirectory("velk-levels").FullName;
            var random = new Random(worker);
            var last = 1;
            for (var run = 0; run < runs / Workers; run++)
            {
                // Runs 2, 5, 8 and so on hold a file for up to 2499 ms: run 2 the first of Held,
                // run 5 the second.
                var holding = run % 3 == 2 ? random.Next(2500) : 0;
                var lines = RunAndKill(folder, random, run % 2, holding);
                var notices = lines.Where(line => line[0] == "told").Select(line => string.Join(' ', line[1..])).ToArray();
                lock (told)
                {
                    foreach (var notice in notices.Append(holding > 0 ? "(a file was held)" : "(nothing was held)"))
                        told[notice] = told.GetValueOrDefault(notice) + 1;
                }
                var levels = lines.Where(line => line[0] == "level").Select(line => (Level: int.Parse(line[1]), Points: int.Parse(line[2]))).ToArray();
                // What a run without the player's files does is not kept, as the player was told.
                if (notices.Length > 0 || levels.Length == 0)
                    continue;

                // Starting at level 3 after level 4 was seen means lost progress. The first points
                // seen on a level, by whichever worker, become the measure: 40 once and 45 later
                // means something was paid twice.
                if (levels[0].Level < last || levels.Any(level => earned.GetOrAdd(level.Level, level.Points) != level.Points))
                {
                    Interlocked.Increment(ref failures);
                    Console.WriteLine($"saw level {last}, then {string.Join(", ", levels.Select(level => $"{level.Level} with {level.Points} of {earned[level.Level]} points"))}");
                }
                // Taken over after a failure as well, so one loss is not counted again in later
                // runs.
                last = levels[^1].Level;
                // The first line tells where the game started and each further one a finished
                // level: four lines are three ends.
                Interlocked.Add(ref ends, levels.Length - 1);
            }
            Directory.Delete(folder, recursive: true);
        });
        Console.WriteLine($"{runs} runs killed, {ends} levels ended, {failures} lost or paid twice. The player was told:");
        foreach (var (notice, count) in told)
            Console.WriteLine($"  {count,4} x {notice}");
        return failures == 0 ? 0 : 1;
    }

    static List<string[]> RunAndKill(string folder, Random random, int heldFile, int holding)
    {
        var path = Path.Combine(folder, Held[heldFile]);
        // FileShare.None keeps the file from being opened by the game until the stream is
        // disposed. In a fresh folder the file does not exist yet, and nothing is held.
        var holder = holding > 0 && File.Exists(path) ? new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None) : null;
        using var program = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [nameof(LevelEnds), Child, folder]) { RedirectStandardOutput = true })!;
        var release = Task.Delay(holding).ContinueWith(_ => holder?.Dispose());
        var lines = new List<string[]>();
        Task<bool>? kill = null;
        // ReadLine returns null once the child's output closes, so the loop lasts until the game
        // is gone.
        while (program.StandardOutput.ReadLine() is { } line)
        {
            lines.Add(line.Split(' '));
            // The countdown of up to 3999 ms begins with the first line, not with the process, so
            // a slow start does not use it up.
            kill ??= Task.Delay(random.Next(4000)).ContinueWith(_ =>
            {
                // Asked before the kill, to tell a game that was still playing from one that had
                // already ended.
                var isPlaying = !program.HasExited;
                program.Kill();
                return isPlaying;
            });
        }
        program.WaitForExit();
        // The stream must be closed before the next run opens the file or the folder is deleted.
        release.Wait();
        // Also catches a game that ended without printing a line, for then no kill was set up.
        if (kill is not { Result: true })
            throw new InvalidOperationException("The game ended by itself.");
        return lines;
    }

    static int PlayForever(string folder)
    {
        // The parent splits each line of standard output, so log text must not mix with the
        // protocol.
        ConsoleLog.Output = TextWriter.Null;
        var program = Composition.Create();
        // Put first, so that dialogs raised while the game starts already reach this player.
        program.BeforeFirstScene.Insert(0, static () => SystemDialog.Screen = new PatientPlayer());
        using var host = new HeadlessHost(program, new AppOptions { DataFolder = folder, IsOnline = false });
        host.Run(3);
        // What would lie over the board.
        UserData.SetNoAds();
        Lessons.Skip();

        // Reports the level restored from the folder and starts the parent's countdown.
        TellProgress();
        // The wait between levels is a random part of WholeEnd, so the next load may cut the end
        // short at any point.
        for (var random = new Random(); ; host.Run(random.NextDouble() * WholeEnd))
        {
            Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Game, skipTransition: true);
            // The rockets land first.
            host.Run(6);
            foreach (var word in Get<LevelSessionTracker>().Level.Words)
                Find(host, word);
            if (Get<LevelSessionTracker>().Level.LevelId == Get<ProgressTracker>().CurrentLevel)
                throw new InvalidOperationException($"Level {Get<ProgressTracker>().CurrentLevel} does not end.");
            // Printed when the player could see it, and not a moment before.
            TellProgress();
        }
    }

    /// <summary>
    /// A frame after each of press, move and release lets the game handle them one at a time.
    /// </summary>
    static void Find(HeadlessHost host, WordPlacement word)
    {
        var board = Get<BoardViewController>();
        var run = Get<PlacementCellMapper>().RunOf(word);
        host.Press(board.WorldPosOf(run.StartCell));
        host.Frames();
        host.Move(board.WorldPosOf(run.EndCell));
        host.Frames();
        host.Release(board.WorldPosOf(run.EndCell));
        host.Frames();
    }

    /// <summary>
    /// The points are the sum of both inventories, so moving some from one to the other leaves the
    /// figure unchanged.
    /// </summary>
    static void TellProgress() => Console.WriteLine(
        $"level {Get<ProgressTracker>().CurrentLevel} {Get<ImmediateInventory>().Get<VoyageInventoryItem>() + Get<FinalInventory>().Get<VoyageInventoryItem>()}");

    static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();

    /// <summary>Reads what the game tells, and plays on.</summary>
    sealed class PatientPlayer : IDialogScreen
    {
        public void Show(SystemDialog dialog)
        {
            Console.WriteLine($"told {dialog.Title}");
            // Pressing the first answer lets the game go on without a person; a dialog needs at
            // least one.
            dialog.Answers[0].Press();
        }

        public void TellCopied()
        {
        }

        public void TellSaved()
        {
        }
    }
}
