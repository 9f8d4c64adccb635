/*
 * Times QuasselJson against System.Text.Json on one generated Player record, then feeds damaged
 * versions of a smaller record to the reader through JsonFuzzing. Compare alternates the two
 * libraries and Time averages many calls, so the result is a ratio that depends little on the
 * machine. The exit code is 0 if writing and reading each take less than twice the platform's time
 * and no text failed.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Linq;
using System.Text.Json;
using Tervin.Quassel.Tools;

namespace Velk.Bench;

/// <summary>Measures our JSON against the platform's on the same records, and feeds the reader a million damaged texts.</summary>
static class Json
{
    /// <summary>
    /// The records consist of public fields, which System.Text.Json skips by default; without this
    /// it would write empty objects.
    /// </summary>
    static readonly JsonSerializerOptions Platform = new() { IncludeFields = true };

    public static int Run(string[] arguments)
    {
        var player = Player.Example(levels: 100);
        // Each library reads back the text that it wrote itself, so the two formats need not
        // match.
        var ours = QuasselJson.Serialize(player);
        var theirs = JsonSerializer.Serialize(player, Platform);
        Console.WriteLine($"one record of {ours.Length} characters");
        var writing = Compare("write", () => QuasselJson.Serialize(player), () => JsonSerializer.Serialize(player, Platform));
        var reading = Compare("read", () => QuasselJson.Deserialize<Player>(ours), () => JsonSerializer.Deserialize<Player>(theirs, Platform));

        var count = arguments.Length > 0 ? int.Parse(arguments[0]) : 1_000_000;
        var start = Stopwatch.GetTimestamp();
        // Failures yields lazily: ToList makes the work happen here, within the measured time, and
        // Take ends it at the fifth failure. Three levels keep each text short.
        var failures = JsonFuzzing.Failures(seed: 2, count, typeof(Player), QuasselJson.Serialize(Player.Example(levels: 3))).Take(5).ToList();
        failures.ForEach(Console.WriteLine);
        Console.WriteLine($"{count} random and damaged texts: {failures.Count} failures, {Stopwatch.GetElapsedTime(start).TotalSeconds:F0} s");
        return writing < 2 && reading < 2 && failures.Count == 0 ? 0 : 1;
    }

    static double Compare(string name, Func<object?> ours, Func<object?> theirs)
    {
        // Taken in turns, so that a busy machine slows both down.
        var (our, their) = (double.MaxValue, double.MaxValue);
        for (var round = 0; round < 30; round++)
        {
            // The fastest of 30 rounds counts, which drops compilation and interruptions; 30 µs
            // against 20 µs gives 1.5.
            our = Math.Min(our, Time(ours));
            their = Math.Min(their, Time(theirs));
        }
        Console.WriteLine($"{name}: {our:F1} µs, the platform's {their:F1} µs: {our / their:F2} times as long");
        return our / their;
    }

    static double Time(Func<object?> work)
    {
        // One call is too short to time well, so 300 are timed together and divided.
        const int Times = 300;
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Times; i++)
            work();
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds / Times;
    }

    [JsonSerializable]
    public sealed class Player
    {
        public string Name = "";
        public int Level;
        public long Coins;
        public float Volume;
        public bool HasSound;
        public DayOfWeek Day;
        public List<Level> Levels = [];
        public Dictionary<string, int> Boosters = [];

        /// <summary>
        /// The parameter sets the size of the record: 100 levels for timing, 3 as the sample to
        /// damage. The values are fixed, so runs are comparable.
        /// </summary>
        public static Player Example(int levels) => new()
        {
            Name = "Someone",
            Level = 371,
            Coins = 12850,
            Volume = 0.75f,
            HasSound = true,
            Day = DayOfWeek.Friday,
            Levels = Enumerable.Range(0, levels).Select(i => new Level
            {
                Id = i,
                Stars = i % 4,
                Seconds = i * 1.37f,
                IsPerfect = i % 3 == 0,
                Words = ["word", "puzzle", "letters", "ring"],
            }).ToList(),
            Boosters = Enumerable.Range(0, 20).ToDictionary(i => $"booster{i}", i => i),
        };
    }

    [JsonSerializable]
    public sealed class Level
    {
        public int Id;
        public int Stars;
        public float Seconds;
        public bool IsPerfect;
        public string[] Words = [];
    }
}
