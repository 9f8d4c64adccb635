/*
 * Starts this same program as child processes, kills them at random times and checks the coins
 * they report against the purchases and gifts they counted. Run is both sides: with a child
 * argument it goes to Play, otherwise it drives several workers through RunAndKill. A worker keeps
 * one data folder through all its runs, so each child carries on from what the killed one had
 * stored. The children report over standard output, one state a line. A last run is not killed,
 * and lets late payments arrive before the final check.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform.Store;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Items;
using Tervin.Trellan.Rewards;
using Velk.Desktop;

namespace Velk.Bench;

/// <summary>
/// Kills the whole game again and again while coins are bought, given and claimed, and looks whether any was lost or doubled.
/// Arguments: how many runs.
/// </summary>
static class Purchases
{
    const string Child = "--child";
    const string Settle = "--settle";
    const string Product = "velk.coins1";
    const string GiftKey = "Bench.Gift";
    const int Workers = 4;
    const int StartCoins = 250;
    const int BoughtCoins = 500;
    const int GiftCoins = 10;

    public static int Run(string[] arguments)
    {
        // The flag and the folder are what RunAndKill passes to a child; a plain number of runs
        // doesn't match and goes on below.
        if (arguments is [Child or Settle, var home])
            return Play(home, isLast: arguments[0] == Settle);

        var runs = arguments.Length > 0 ? int.Parse(arguments[0], CultureInfo.InvariantCulture) : 200;
        var (bought, given, failures) = (0, 0, 0);
        Parallel.For(0, Workers, worker =>
        {
            var folder = Directory.CreateTempSubdirectory("velk-purchases").FullName;
            // The worker's number as seed gives each worker its own row of delays, the same in
            // every benchmark.
            var random = new Random(worker);
            var seen = (Bought: 0, Given: 0);
            // One round more than the worker's share: of 200 runs each of 4 workers kills rounds 0
            // to 49, and round 50 settles.
            for (var run = 0; run <= runs / Workers; run++)
            {
                var isLast = run == runs / Workers;
                foreach (var state in RunAndKill(folder, random, isLast))
                {
                    // With 2 purchases and 3 gifts the player must own 250 + 1000 + 30 = 1280
                    // coins. More means something was doubled, less that something was lost.
                    var isWhole = state.Coins == StartCoins + BoughtCoins * state.Bought + GiftCoins * state.Given;
                    // The counts may not fall either, even across a kill: coins and count lost
                    // together would still add up.
                    if (!isWhole || state.Bought < seen.Bought || state.Given < seen.Given)
                    {
                        Interlocked.Increment(ref failures);
                        Console.WriteLine($"run {run}: {state} after {seen}");
                    }
                    seen = (state.Bought, state.Given);
                }
            }
            // Read only after the settling run, as a purchase may rightly be undelivered while its
            // payment is still to come.
            if (File.ReadAllText(Path.Combine(folder, "test-purchases.json")).Contains("\"IsDelivered\": false"))
            {
                Interlocked.Increment(ref failures);
                Console.WriteLine("a paid purchase was never delivered");
            }
            // The workers run in parallel and share these totals, so they are added atomically.
            Interlocked.Add(ref bought, seen.Bought);
            Interlocked.Add(ref given, seen.Given);
            Directory.Delete(folder, recursive: true);
        });
        Console.WriteLine($"{runs} runs killed, {bought} purchases and {given} gifts, {failures} lost or doubled");
        return failures == 0 ? 0 : 1;
    }

    static List<(int Coins, int Bought, int Given)> RunAndKill(string folder, Random random, bool isLast)
    {
        using var program = Process.Start(
            new ProcessStartInfo(Environment.ProcessPath!, [nameof(Purchases), isLast ? Settle : Child, folder]) { RedirectStandardOutput = true })!;
        var states = new List<(int, int, int)>();
        Task? kill = null;
        // Reading ends when the child's output closes, by its death or its own end. The closing
        // dot shows that a line is complete: "state 1280 2 3" might be the start of a count of 30.
        while (program.StandardOutput.ReadLine() is { } line)
        {
            // The last line may be cut.
            if (line.Split(' ') is ["state", var coins, var bought, var given, "."])
                states.Add((int.Parse(coins), int.Parse(bought), int.Parse(given)));
            // The clock starts at the child's first line, not at its launch, so the kill falls 0
            // to 399 ms into the buying rather than into the loading.
            if (!isLast)
                kill ??= Task.Delay(random.Next(400)).ContinueWith(_ => program.Kill());
        }
        program.WaitForExit();
        // The kill must be over before the process object is disposed on return.
        kill?.Wait();
        return states;
    }

    static int Play(string folder, bool isLast)
    {
        ConsoleLog.Output = TextWriter.Null;
        using var host = new HeadlessHost(Composition.Create(), new AppOptions { DataFolder = folder }, now: DateTime.UtcNow);
        host.Run(3);
        var services = Scenes.Find<Viewer>()!;
        var (rewards, unseen, shown) = (services.Resolve<RewardsController>(), services.Resolve<ImmediateInventory>(), services.Resolve<FinalInventory>());
        var random = new Random();
        // About one purchase in 40 is paid later, so kills also meet payments that are still open.
        LocalStore.Customer = (_, answered) => answered(random.Next(40) == 0 ? StoreAnswer.PayLater : StoreAnswer.Buy);
        // Payments that were still to come.
        if (isLast)
            host.Run(LocalStore.PaymentTime + 5);

        do
        {
            // If the program died before the note was written, the gift is known and only the note is renewed.
            var gift = Preferences.GetInt(GiftKey) + 1;
            rewards.GrantOnce("bench", gift.ToString(CultureInfo.InvariantCulture), [new RewardItemData(RewardType.Coin, GiftCoins)], "bench");
            // Written before Tell, which reports this number: told earlier, the coins would be 10
            // ahead of the gifts. After a kill between grant and note, the next child asks for the
            // same number again, and GrantOnce must not pay it twice.
            Preferences.Set(GiftKey, gift);
            Tell();
            // The settling run tells a single state and ends by itself.
            if (isLast)
                return 0;
            Purchaser.BuyProduct(Product, null);
            Tell();
            // Claims 1 to 399 coins. Neither count changes here, so the sum over both inventories
            // has to stay the same.
            rewards.Deliver(new RewardItemData(RewardType.Coin, 1), random.Next(1, 400));
            Tell();
            host.Frames();
        }
        while (true);

        // Printed when the player could see it, and not a moment before.
        void Tell() => Console.WriteLine(
            $"state {unseen.Get<CoinInventoryItem>() + shown.Get<CoinInventoryItem>()} {Purchaser.GetPurchaseCount()} {Preferences.GetInt(GiftKey)} .");
    }
}
