using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Progress;
using Velk.Desktop;

namespace Velk.Bench;

/// <summary>
/// Kills the whole game again and again while levels end and coins are given, and looks at what is left. In every third run another
/// program holds one of the files while the game starts. Arguments: how many runs.
/// </summary>
static class LevelEnds
{
    const string Child = "--child";
    const int Workers = 6;
    const int CoinsPerLevel = 10;

    static readonly string[] Held = ["preferences", Path.Combine("QZL.Preferences", "UserProgress_english")];

    public static int Run(string[] arguments)
    {
        if (arguments is [Child, var home])
            return EndLevelsForever(home);

        var runs = arguments.Length > 0 ? int.Parse(arguments[0], CultureInfo.InvariantCulture) : 300;
        var (ends, failures) = (0, 0);
        var told = new SortedDictionary<string, int>();
        Parallel.For(0, Workers, worker =>
        {
            var folder = Directory.CreateTempSubdirectory("velk-levels").FullName;
            var random = new Random(worker);
            var last = (Level: 1, Start: (int?)null);
            for (var run = 0; run < runs / Workers; run++)
            {
                var holding = run % 3 == 2 ? random.Next(2500) : 0;
                var lines = RunAndKill(folder, random, run % 2, holding);
                var notices = lines.Where(line => line[0] == "told").Select(line => string.Join(' ', line[1..])).ToArray();
                lock (told)
                {
                    foreach (var notice in notices.Append(holding > 0 ? "(a file was held)" : "(nothing was held)"))
                        told[notice] = told.GetValueOrDefault(notice) + 1;
                }
                var levels = lines.Where(line => line[0] == "level").Select(line => (Level: int.Parse(line[1]), Coins: int.Parse(line[2]))).ToArray();
                // What a run without the player's files does is not kept, as the player was told.
                if (notices.Length > 0 || levels.Length == 0)
                    continue;

                last.Start ??= levels[0].Coins;
                if (levels[0].Level < last.Level || levels[0].Coins != last.Start + CoinsPerLevel * (levels[0].Level - 1))
                {
                    Interlocked.Increment(ref failures);
                    Console.WriteLine($"saw level {last.Level}, found level {levels[0].Level} with {levels[0].Coins} coins (began with {last.Start})");
                }
                last.Level = levels[^1].Level;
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
        var holder = holding > 0 && File.Exists(path) ? new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None) : null;
        using var program = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [nameof(LevelEnds), Child, folder]) { RedirectStandardOutput = true })!;
        var release = Task.Delay(holding).ContinueWith(_ => holder?.Dispose());
        var lines = new List<string[]>();
        Task? kill = null;
        while (program.StandardOutput.ReadLine() is { } line)
        {
            lines.Add(line.Split(' '));
            kill ??= Task.Delay(random.Next(400)).ContinueWith(_ => program.Kill());
        }
        program.WaitForExit();
        Task.WaitAll(release, kill ?? Task.CompletedTask);
        return lines;
    }

    static int EndLevelsForever(string folder)
    {
        ConsoleLog.Output = TextWriter.Null;
        using var host = new HeadlessHost(Composition.Create(), new AppOptions { DataFolder = folder, IsOnline = false });
        host.Run(3);
        Scenes.Find<Viewer>()!.Resolve<SceneLoader>().Load(Tervin.Trellan.General.Scene.Game, skipTransition: true);
        host.Run(1);
        foreach (var question in host.Services.Questions)
            Console.WriteLine($"told {question.Split(':')[0]}");
        var scene = Scenes.Find<Viewer>()!;
        while (true)
        {
            // Printed when the player could see it, and not a moment before.
            Console.WriteLine($"level {scene.Resolve<ProgressTracker>().CurrentLevel} {scene.Resolve<ImmediateInventory>().Get<CoinInventoryItem>() + scene.Resolve<FinalInventory>().Get<CoinInventoryItem>()}");
            PersistentData.SaveTogether(() =>
            {
                scene.Resolve<ImmediateInventory>().Add<CoinInventoryItem>(CoinsPerLevel);
                scene.SendEvent(new AllWordsFoundEvent());
            });
            host.Frames();
        }
    }
}
