/*
 * Tests that saved values survive the sudden death of the program that saves them. Run starts this
 * same executable as a child that saves rising numbers into a folder; RunAndKill kills it at a
 * random moment and keeps the last number it printed. Check then has another process, StoreReader,
 * print what the folder holds. The array known carries the lowest acceptable number of each domain
 * from run to run, so within a run the kill, the removal of the ballast and the check must keep
 * their order.
 */
using System;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Quassel;
using Tervin.Quassel.Core;

namespace Velk.Bench;

/// <summary>
/// Kills a program again and again while it saves, and looks at what is left. Arguments: how many runs, and a folder; on a small
/// file system of its own, every other run finds the disk full.
/// </summary>
static class Store
{
    const string Child = "--child";
    const int Workers = 6;

    static readonly string[] Domains = ["Default", "System", "Wheel"];

    public static int Run(string[] arguments)
    {
        // The child's way in. SaveForever does not return, so such a process ends only by being
        // killed or by an exception.
        if (arguments is [Child, var home])
            return SaveForever(home);

        var runs = arguments.Length > 0 ? int.Parse(arguments[0], CultureInfo.InvariantCulture) : 1000;
        var disk = arguments.Length > 1 ? arguments[1] : null;
        var (failures, saves, told) = (0, 0, 0);
        // A given folder gets a single worker, because its runs share one disk and one ballast
        // file. Otherwise each worker has a temporary folder of its own.
        Parallel.For(0, disk == null ? Workers : 1, worker =>
        {
            var folder = disk ?? Directory.CreateTempSubdirectory("velk-store").FullName;
            var random = new Random(worker);
            var known = new int[Domains.Length];
            // The division drops the remainder: 1000 runs over six workers make 166 each.
            for (var run = 0; run < runs / (disk == null ? Workers : 1); run++)
            {
                var isFull = disk != null && run % 2 == 1;
                if (isFull)
                    Fill(folder);
                var (finished, wasTold) = RunAndKill(folder, random);
                // Frees the disk before the check; deleting a file that is not there does nothing.
                File.Delete(Path.Combine(folder, "ballast"));
                // The child counts on from the highest stored number, so with 40 known and 52
                // printed last, 12 saves were finished. A child killed before its first finished
                // save gives 0, hence the lower bound. This must happen before known is raised.
                Interlocked.Add(ref saves, Math.Max(0, finished - known.Max()));
                known = Array.ConvertAll(known, value => Math.Max(value, finished));
                if (wasTold)
                    Interlocked.Increment(ref told);
                if (Check(folder, known) is not { } failure)
                    continue;
                Interlocked.Increment(ref failures);
                Console.WriteLine(failure);
            }
            if (disk == null)
                Directory.Delete(folder, recursive: true);
        });
        Console.WriteLine($"{runs} runs killed, {saves} finished saves, {told} runs told that the disk refuses, {failures} failures");
        return failures == 0 ? 0 : 1;
    }

    static (int Finished, bool WasTold) RunAndKill(string folder, Random random)
    {
        using var program = StartBench(nameof(Store), Child, folder);
        var (finished, wasTold) = (0, false);
        // Counted from its first sign of life, since starting takes longer than many saves.
        var line = program.StandardOutput.ReadLine();
        // The clock runs beside the reading loop below, which ends when the kill closes the
        // child's output and ReadLine gives null.
        var kill = Task.Delay(random.Next(600)).ContinueWith(_ => program.Kill());
        for (; line != null; line = program.StandardOutput.ReadLine())
        {
            if (int.TryParse(line, out var number))
                finished = number;
            wasTold |= line == "refused";
        }
        // The process object must not be disposed while the delayed kill still needs it.
        kill.Wait();
        program.WaitForExit();
        return (finished, wasTold);
    }

    /// <summary>What is wrong with the stored values, if anything. None may be older than its last finished save.</summary>
    static string? Check(string folder, int[] known)
    {
        var unreadable = Directory.GetFiles(folder, "*.corrupted", SearchOption.AllDirectories).Where(file => !file.Contains(".tmp"));
        if (unreadable.FirstOrDefault() is { } file)
            return $"unreadable: {file}";

        // A fresh process knows only what is on the disk. It prints one number per domain in the
        // order of Domains, so the positions match those in known.
        using var program = StartBench([nameof(StoreReader), folder, .. Domains]);
        var found = program.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToArray();
        // With 7 known everywhere, 7, 8, 7 passes, since a save may reach the disk just before the
        // kill and never be printed; 7, 6, 7 fails. The lengths are compared first because Zip
        // stops at the shorter side.
        var failure = found.Length != known.Length || found.Zip(known).Any(pair => pair.First < pair.Second)
            ? $"saved {string.Join(", ", known)}, found {string.Join(", ", found)}"
            : null;
        // Written into the caller's array: what was found is the least that the next run must
        // find, also after a failure, so that one loss is not reported again and again.
        found.CopyTo(known, 0);
        return failure;
    }

    static Process StartBench(params string[] arguments) =>
        Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;

    static int SaveForever(string folder)
    {
        var definition = new AppDefinition();
        Sdk.AddTo(definition);
        using var host = new HeadlessHost(definition, new AppOptions { DataFolder = folder });
        PersistentData.FailingChanged += isFailing => Console.WriteLine(isFailing ? "refused" : "accepted");
        var random = new Random();
        // A kill can leave the domains at different numbers: from 12, 12 and 11 it goes on with 13
        // for each of them.
        var number = Domains.Max(domain => PersistentData.Get<int>("number", 0, domain));
        Console.WriteLine("ready");
        while (true)
        {
            number++;
            foreach (var domain in Domains)
            {
                PersistentData.Set("number", number, domain);
                PersistentData.Set($"text{number % 20}", Convert.ToBase64String(RandomBytes(random)), domain);
            }
            PersistentData.SaveAll();
            // The number is printed only when nothing is left unsaved. That order is what lets Run
            // treat a printed number as a finished save.
            while (PersistentData.HasUnsaved)
            {
                host.Frames();
                Thread.Sleep(1);
            }
            Console.WriteLine(number);
        }
    }

    static byte[] RandomBytes(Random random)
    {
        var bytes = new byte[random.Next(4000)];
        random.NextBytes(bytes);
        return bytes;
    }

    /// <summary>
    /// Call it only for a folder on a small file system, since it writes until the disk refuses.
    /// Without a buffer each kilobyte goes straight to the system, so the refusal arrives inside
    /// the try.
    /// </summary>
    static void Fill(string folder)
    {
        try
        {
            using var ballast = File.Create(Path.Combine(folder, "ballast"), bufferSize: 0);
            while (true)
                ballast.Write(new byte[1024]);
        }
        catch (IOException)
        {
            // Full, as wanted.
        }
    }
}

/// <summary>Prints what the store holds: a folder, then domains.</summary>
static class StoreReader
{
    /// <summary>
    /// A domain without a number prints 0, which is also where known starts.
    /// </summary>
    public static int Run(string[] arguments)
    {
        using var host = new HeadlessHost(new AppDefinition(), new AppOptions { DataFolder = arguments[0] });
        foreach (var domain in arguments[1..])
            Console.WriteLine(PersistentData.Get<int>("number", 0, domain));
        return 0;
    }
}
