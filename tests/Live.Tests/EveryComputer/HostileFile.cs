using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Linq;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Velk.Tests.Live;

/// <summary>What a computer has saved for the others after a long journey, with nonsense in it and a right digest over all.</summary>
static partial class HostileFile
{
    const string Game = "com.tervin.velk";

    static readonly Dictionary<string, JsonElement> Journey =
        JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "long-journey.json")))!;

    /// <summary>What no program writes where it stands then, as JSON.</summary>
    static readonly string[] Nonsense =
    [
        "null", "True", "\"\"", "\"abc\"", "\"null\"", "[]", "{}", "[null]", "[[]]", "{\"a\":null}", "0", "-1", "0.5", "1e20", "-1e308", "1e-300", "NaN",
        "2147483647", "-2147483648", "4294967296", "9223372036854775807", "-9223372036854775808", "\"9999-12-31\"", "\"\\u0000\\ud800\"",
        $"\"{new string('7', 5000)}\"", new string('[', 300) + new string(']', 300), "{", "\"",
    ];

    /// <summary>A file in which some of the journey's values are others.</summary>
    public static byte[] Create(Random random, out string changes)
    {
        var values = Journey.ToDictionary(static entry => entry.Key, static entry => (object?)entry.Value);
        List<string> changed = [];
        for (var i = random.Next(1, random.Next(4) == 0 ? values.Count : 8); i > 0; i--)
        {
            var key = Journey.Keys.ElementAt(random.Next(Journey.Count));
            values[key] = Spoil(random, Journey[key]);
            changed.Add($"{key} = {JsonSerializer.Serialize(values[key])}");
        }
        changes = string.Join('\n', changed);
        return Write(random.Next(10) > 0 ? random.Next(100, 1000) : random.NextInt64(), values);
    }

    /// <summary>A file in which one of the journey's values is another.</summary>
    public static byte[] Create(string key, object value, long number = 100) => Write(number, Change(key, value));

    /// <summary>The journey with one value changed.</summary>
    public static Dictionary<string, object?> Change(string key, object value) => new(Journey.Select(static entry => KeyValuePair.Create(entry.Key, (object?)entry.Value))) { [key] = value };

    /// <summary>A file with any number and any content.</summary>
    public static byte[] Write(long number, string content)
    {
        using var bytes = new MemoryStream();
        Span<byte> head = stackalloc byte[SHA256.HashSizeInBytes + sizeof(long)];
        BinaryPrimitives.WriteInt64LittleEndian(head[SHA256.HashSizeInBytes..], number);
        bytes.Write(head);
        using (var gzip = new GZipStream(bytes, CompressionLevel.Fastest, leaveOpen: true))
        using (var text = new StreamWriter(gzip))
            text.Write(content);
        var whole = bytes.ToArray();
        SHA256.HashData(whole.AsSpan(SHA256.HashSizeInBytes), whole);
        return whole;
    }

    static byte[] Write(long number, Dictionary<string, object?> values) =>
        Write(number, JsonSerializer.Serialize(new
        {
            Computer = "hostile",
            Texts = new Dictionary<string, string>
            {
                [Game + ".cloudData"] = JsonSerializer.Serialize(values),
                ["QZL.LastDeviceTimestamps"] = $$"""{"{{Game}}":"{{DateTime.UtcNow.ToBinary()}}"}""",
                ["QZL.TervinID"] = Guid.NewGuid().ToString(),
            },
        }));

    static object? Spoil(Random random, JsonElement value)
    {
        var nonsense = Nonsense[random.Next(Nonsense.Length)];
        // Numbers in the place of texts and the other way round.
        if (random.Next(4) == 0)
            return JsonSerializer.Deserialize<object?>(random.Next(2) == 0 ? $"{random.NextInt64(long.MinValue, long.MaxValue)}" : "[null,{\"a\":1e300}]");
        return value.ValueKind == JsonValueKind.String && random.Next(4) > 0 ? Spoil(random, value.GetString()!) : nonsense.Trim('"');
    }

    /// <summary>Replaces a few numbers and texts within a record; also in those that lie in it as texts.</summary>
    static string Spoil(Random random, string record)
    {
        var parts = Parts().Count(record);
        var most = random.Next(1, 4);
        return parts == 0 ? Nonsense[random.Next(Nonsense.Length)].Trim('"') : Parts().Replace(record, part =>
        {
            if (random.Next(parts) >= most)
                return part.Value;
            return part.Value.StartsWith("\"{") && random.Next(8) > 0
                ? JsonSerializer.Serialize(Spoil(random, JsonSerializer.Deserialize<string>(part.Value)!))
                : Nonsense[random.Next(Nonsense.Length)];
        });
    }

    [GeneratedRegex("""  "(\\.|[^"\\])*"(?!:) | -?\d+(\.\d+)? | True | False  """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Parts();
}
