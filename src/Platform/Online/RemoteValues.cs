using System;
using System.Collections.Generic;
using System.IO;
using System.Text;
using System.Text.Json;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>Remote values from a file in the data folder, which anyone may edit to see what a change does.</summary>
public sealed class RemoteValues
{
    const string FileName = "remote-config.json";

    /// <summary>The first file: one harmless value, since an answer without any would count as a failure.</summary>
    static readonly byte[] FirstFile = "{\n  \"QZL_rc_fetch_interval\": 12\n}\n"u8.ToArray();

    Dictionary<string, string> _active = [];

    /// <summary>The values that are in force, in the order of the file.</summary>
    public IReadOnlyDictionary<string, string> Active => _active;

    public FetchOutcome LastOutcome { get; private set; }

    /// <summary>The name of what went wrong at the last fetch.</summary>
    public string FailureReason { get; private set; } = "";

    public DateTime LastFetch { get; private set; }

    /// <summary>Begins a fetch; a routine yields it and finds the outcome here afterwards.</summary>
    public Wait Fetch()
    {
        var end = Clock.RealTime + OnlineServices.FetchTime;
        return Wait.Until(() => Clock.RealTime >= end && Finish());
    }

    public string GetValue(string key) => _active.GetValueOrDefault(key, "");

    bool Finish()
    {
        LastFetch = Clock.UtcNow;
        LastOutcome = OnlineServices.Outcome;
        FailureReason = "";
        if (LastOutcome == FetchOutcome.Success)
            ReadFile();
        else if (LastOutcome == FetchOutcome.Empty)
            _active = [];
        else
            FailureReason = "ServiceUnavailable";
        return true;
    }

    void ReadFile()
    {
        var file = Path.Combine(DataFolder.Path, FileName);
        try
        {
            if (!File.Exists(file) && DataFolder.IsWritable)
                AtomicFile.Write(file, FirstFile);
            _active = Parse(File.Exists(file) ? File.ReadAllBytes(file) : FirstFile);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            ConsoleLog.Error($"{file} cannot be used: {exception.Message}");
            LastOutcome = FetchOutcome.Failure;
            FailureReason = "InvalidFile";
        }
    }

    // A text stands for itself, anything else for its JSON.
    static Dictionary<string, string> Parse(ReadOnlySpan<byte> file)
    {
        // Some editors begin a file with a mark of its encoding, which is no JSON.
        if (file.StartsWith(Encoding.UTF8.Preamble))
            file = file[Encoding.UTF8.Preamble.Length..];
        var values = new Dictionary<string, string>();
        var reader = new Utf8JsonReader(file, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        reader.Read();
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new JsonException("It must hold one object of keys and values.");
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var key = reader.GetString()!;
            reader.Read();
            var start = (int)reader.TokenStartIndex;
            var isText = reader.TokenType == JsonTokenType.String;
            var text = isText ? reader.GetString()! : "";
            reader.Skip();
            values[key] = isText ? text : Encoding.UTF8.GetString(file[start..(int)reader.BytesConsumed]);
        }
        return values;
    }
}
