using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Text;
using Tervin.Quassel.Tools;

namespace Velk.Bench;

/// <summary>Throws random and damaged texts at the JSON reader and the converter.</summary>
public static class JsonFuzzing
{
    static readonly string[] Pieces =
    [
        "{", "}", "[", "]", ",", ":", "\"", "\\", "\\u00e9", "\\u", "\"a\":", "\"__type\":{\"n\":\"", "1", "-", "2.5", "1e999", "NaN",
        "True", "null", "word", " ", "\n", "\0", "é", "\ud800", "99999999999999999999", "[[[[[[[[", "{\"a\":{\"a\":",
    ];

    /// <summary>Describes every text that made the reader fail in a way it must not, or take too long or too much memory.</summary>
    public static IEnumerable<string> Failures(int seed, int count, Type type, string sample)
    {
        var random = new Random(seed);
        for (var i = 0; i < count; i++)
        {
            var text = i % 4 == 0 ? Invent(random) : Damage(sample, random);
            if (Try(text, type) is { } failure)
                yield return $"{failure}: {text}";
        }
    }

    public static string Damage(string sample, Random random)
    {
        var text = new StringBuilder(sample);
        for (var changes = random.Next(1, 6); changes > 0 && text.Length > 0; changes--)
        {
            var start = random.Next(text.Length);
            var length = Math.Min(random.Next(1, 20), text.Length - start);
            switch (random.Next(5))
            {
                case 0:
                    text.Remove(start, length);
                    break;
                case 1:
                    text.Insert(random.Next(text.Length), text.ToString(start, length));
                    break;
                case 2:
                    text.Insert(start, Pieces[random.Next(Pieces.Length)]);
                    break;
                case 3:
                    text[start] = (char)random.Next(random.Next(2) == 0 ? 128 : char.MaxValue);
                    break;
                default:
                    text.Length = random.Next(10) == 0 ? start : text.Length;
                    break;
            }
        }
        return text.ToString();
    }

    static string Invent(Random random)
    {
        var text = new StringBuilder();
        for (var length = random.Next(60); length > 0; length--)
            text.Append(Pieces[random.Next(Pieces.Length)]);
        return text.ToString();
    }

    static string? Try(string text, Type type) => FaultOf(mostMemory: 32 << 20, () =>
    {
        _ = QuasselJson.Deserialize(text).StringValue;
        QuasselJson.Deserialize(text, type);
    });

    /// <summary>What is wrong with a piece of reading, if anything. It may refuse, in the ways that its callers know.</summary>
    internal static string? FaultOf(long mostMemory, Action read, double mostSeconds = 1)
    {
        var start = Stopwatch.GetTimestamp();
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        try
        {
            read();
        }
        catch (Exception exception) when (exception is FormatException or InvalidDataException)
        {
            // The text ends too early, or the file is damaged.
        }
        catch (Exception exception)
        {
            return exception.ToString();
        }
        if (GC.GetAllocatedBytesForCurrentThread() - allocated > mostMemory)
            return "too much memory";
        return Stopwatch.GetElapsedTime(start).TotalSeconds > mostSeconds ? "too slow" : null;
    }
}
