using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.Json;

namespace Velk.Content;

/// <summary>One member of a file's object: a text as it reads, anything else as compact JSON.</summary>
public sealed record JsonEntry(SourceFile File, string Key, string Value, bool IsText, int Line, int Column)
{
    public Fault Fault(string message) => File.Fault(Line, Column, message);
}

/// <summary>Reads files that hold one JSON object, and remembers where each member stands. Comments and trailing commas are welcome.</summary>
public static class JsonEntries
{
    static readonly JsonReaderOptions Options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    static readonly JsonDocumentOptions ValueOptions = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static IReadOnlyList<JsonEntry> Read(SourceFile file)
    {
        var data = file.Bytes();
        if (data is [0xEF, 0xBB, 0xBF, ..])
            data = data[3..];
        try
        {
            return Read(file, data);
        }
        catch (JsonException exception)
        {
            var column = (int)(exception.BytePositionInLine ?? 0) + 1;
            throw new ContentException(file.Fault((int)(exception.LineNumber ?? 0) + 1, column, exception.Message.Split(" LineNumber:")[0]));
        }
    }

    /// <summary>The members of several files that make one table. A key that stands twice is a fault.</summary>
    public static IReadOnlyList<JsonEntry> Merge(IEnumerable<SourceFile> files)
    {
        var faults = new List<Fault>();
        var entries = new Dictionary<string, JsonEntry>();
        foreach (var entry in files.SelectMany(Read))
        {
            if (!entries.TryAdd(entry.Key, entry))
                faults.Add(entry.Fault($"\"{entry.Key}\" stands in {entries[entry.Key].File.Path}, line {entries[entry.Key].Line}, already."));
        }
        ContentException.ThrowIfAny(faults);
        return [.. entries.Values];
    }

    static List<JsonEntry> Read(SourceFile file, byte[] data)
    {
        var entries = new List<JsonEntry>();
        var reader = new Utf8JsonReader(data, Options);
        if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject)
            throw new ContentException(file.Fault(1, 1, "the file must hold one object: { \"key\": value, ... }."));
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var (line, column) = Place(data.AsSpan(0, (int)reader.TokenStartIndex));
            var key = reader.GetString()!;
            reader.Read();
            var isText = reader.TokenType == JsonTokenType.String;
            entries.Add(new JsonEntry(file, key, isText ? reader.GetString()! : Compact(data, ref reader), isText, line, column));
        }
        // Whatever follows the object is a mistake that the reader names.
        reader.Read();
        return entries;
    }

    static string Compact(byte[] data, ref Utf8JsonReader reader)
    {
        var start = (int)reader.TokenStartIndex;
        reader.Skip();
        using var value = JsonDocument.Parse(data.AsMemory(start..(int)reader.BytesConsumed), ValueOptions);
        return JsonSerializer.Serialize(value.RootElement, JsonText.Compact);
    }

    static (int Line, int Column) Place(ReadOnlySpan<byte> before)
    {
        var lineStart = before.LastIndexOf((byte)'\n') + 1;
        return (before.Count((byte)'\n') + 1, Encoding.UTF8.GetCharCount(before[lineStart..]) + 1);
    }
}

/// <summary>How we write JSON: letters of every script as they are.</summary>
static class JsonText
{
    public static readonly JsonSerializerOptions Compact = new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
}
