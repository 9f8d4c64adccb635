/*
 * Feeds made-up files to the store's reader and reports those that it handles badly. Failures
 * builds random, cut, altered and wrongly encrypted files from one sound sample, and BombFailures
 * builds small files with huge contents; both pass them through JsonFuzzing.FaultOf, which gets a
 * memory limit and the call to Store.Read. Both are lazy sequences, so the files are made and read
 * only while Run collects the failures.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.IO.Compression;
using System.Linq;
using System.Text;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;

namespace Velk.Bench;

/// <summary>Throws random and damaged files at the store's reader. Argument: how many.</summary>
public static class StoreFuzzing
{
    const long MostMemory = 32 << 20;

    /// <summary>What the largest content that is read at all may cost.</summary>
    const long MostMemoryForBombs = 1L << 30;

    /// <summary>
    /// Must read as exactly five entries, which Failures checks before it damages anything.
    /// </summary>
    const string Sample = """{"number":371,"volume":0.75,"sound":True,"words":"[\"word\",\"ring\"]","boosters":{"hint":[1,2,{"a":null}]}}""";

    static readonly PersistentData.PersistentDataFile Store = new("", "Wheel");

    /// <summary>
    /// Has to stand below Store: static fields are set in the order of the text, and Encipher needs
    /// the key of Store.
    /// </summary>
    static readonly byte[] Whole = Encipher(Compress(Sample));

    public static int Run(string[] arguments)
    {
        var count = arguments.Length > 0 ? int.Parse(arguments[0], CultureInfo.InvariantCulture) : 1_000_000;
        var start = Stopwatch.GetTimestamp();
        // Take stops the whole search at the fifth failure, in which case the remaining files are
        // never built. The fixed seed gives the same files at every start.
        var failures = Failures(seed: 2, count).Concat(BombFailures()).Take(5).ToList();
        failures.ForEach(Console.WriteLine);
        Console.WriteLine($"{count} random and damaged files: {failures.Count} failures, {Stopwatch.GetElapsedTime(start).TotalSeconds:F0} s");
        return failures.Count == 0 ? 0 : 1;
    }

    /// <summary>Describes every file that made the reader fail in a way it must not, or that it took for a whole one.</summary>
    public static IEnumerable<string> Failures(int seed, int count)
    {
        if (Store.Read(Whole) is not { Count: 5 })
            yield return "The undamaged file cannot be read.";
        var random = new Random(seed);
        for (var i = 0; i < count; i++)
        {
            // The first four kinds are what disks and crashes leave; the others know the key.
            var kind = i % 6;
            // Kind 1 is always shorter than the whole file, because Next leaves out its upper
            // bound. Kind 3 is sound but encrypted with another key. Kinds 4 and 5 carry the right
            // key, so their damage gets past the decryption to the unpacking and parsing.
            var file = kind switch
            {
                0 => RandomBytes(random),
                1 => Whole[..random.Next(Whole.Length)],
                2 => Flip(Whole, random),
                3 => QuasselEncryption.Encrypt(Compress(Sample), $"{random.Next()}"),
                4 => Encipher(Flip(Compress(Sample), random)),
                _ => Encipher(Compress(JsonFuzzing.Damage(Sample, random))),
            };
            Dictionary<string, object>? values = null;
            var fault = JsonFuzzing.FaultOf(MostMemory, () => values = Store.Read(file));
            // The first four kinds must come back as null. The other two may still hold readable
            // content after the damage, so only a fault counts against them.
            if (fault == null && kind < 4 && values != null)
                fault = "taken for a whole file";
            if (fault != null)
                yield return $"{fault}: {Convert.ToHexString(file)}";
        }
    }

    /// <summary>The same for small files that unfold into very large ones.</summary>
    public static IEnumerable<string> BombFailures()
    {
        foreach (var piece in new[] { " ", "[", "1,", "{},", "\0" })
        {
            // One length just below the largest content that is read, and one of 1,073,741,824.
            // Compress rounds up to blocks of 4096 pieces, which adds at most 12,285 characters
            // for the longest piece, well within the 50,000 held back.
            foreach (var length in new[] { PersistentData.PersistentDataFile.LargestContent - 50_000, 1 << 30 })
            {
                var file = Encipher(Compress("{\"a\":[", piece, length / piece.Length, "]}"));
                if (JsonFuzzing.FaultOf(MostMemoryForBombs, () => Store.Read(file), mostSeconds: 10) is { } fault)
                    yield return $"{fault}: {length} characters of {piece}";
            }
        }
    }

    static byte[] RandomBytes(Random random)
    {
        var bytes = new byte[random.Next(300)];
        random.NextBytes(bytes);
        return bytes;
    }

    static byte[] Flip(byte[] bytes, Random random)
    {
        // Works on a copy, since Whole is shared by all rounds.
        bytes = [.. bytes];
        for (var flips = random.Next(1, 4); flips > 0; flips--)
            bytes[random.Next(bytes.Length)] ^= (byte)random.Next(1, 256);
        return bytes;
    }

    static byte[] Encipher(byte[] content) => QuasselEncryption.Encrypt(content, Store.Key);

    static byte[] Compress(string start, string piece = "", int times = 0, string end = "")
    {
        using var compressed = new MemoryStream();
        using (var gzip = new GZipStream(compressed, CompressionLevel.Fastest))
        {
            gzip.Write(Encoding.UTF8.GetBytes(start));
            var pieces = Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat(piece, Math.Min(times, 4096))));
            // Writes whole blocks: 5000 pieces become two blocks of 4096, so 8192.
            for (; times > 0; times -= 4096)
                gzip.Write(pieces);
            gzip.Write(Encoding.UTF8.GetBytes(end));
        }
        // Only after the inner using has ended, because GZipStream writes its last bytes when it
        // is disposed.
        return compressed.ToArray();
    }
}
