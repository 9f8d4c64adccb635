using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>Remote values from a file in the data folder, which anyone may edit to see what a change does.</summary>
public sealed class RemoteValues
{
    const string FileName = "remote-config.json";

    /// <summary>The first file: one harmless value, since an answer without any would count as a failure.</summary>
    const string FirstFile = "{\n  \"QZL_rc_fetch_interval\": 12\n}\n";

    static readonly JsonDocumentOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
    static readonly JsonWriterOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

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
        return Wait.Until(() => Clock.RealTime >= end && Finish(Clock.RealTime - end));
    }

    public string GetValue(string key) => _active.GetValueOrDefault(key, "");

    /// <summary>Returns false while something else holds the file for a moment.</summary>
    bool Finish(double waited)
    {
        LastFetch = Clock.UtcNow;
        LastOutcome = Network.IsReachable ? OnlineServices.Outcome : FetchOutcome.Failure;
        FailureReason = "";
        if (LastOutcome == FetchOutcome.Success)
            return ReadFile(waited);
        if (LastOutcome == FetchOutcome.Empty)
            _active = [];
        else
            FailureReason = "ServiceUnavailable";
        return true;
    }

    bool ReadFile(double waited)
    {
        var file = Path.Combine(DataFolder.Path, FileName);
        try
        {
            if (!File.Exists(file) && DataFolder.IsWritable)
                AtomicFile.Write(file, Encoding.UTF8.GetBytes(FirstFile));
            // Whoever has edited it may have left a mark at its beginning, which the reader takes away.
            using var reader = new StreamReader(new MemoryStream(File.Exists(file) ? File.ReadAllBytes(file) : []));
            _active = Parse(reader.ReadToEnd() is var text && text.Trim() != "" ? text : FirstFile);
            // Without any value, each start would wait for a better answer. An empty text is none.
            if (_active.Values.All(static value => value == ""))
                _active = Parse(FirstFile);
        }
        catch (Exception exception) when (SavedFiles.IsWaitedFor(exception, waited))
        {
            return false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            ConsoleLog.Error($"{file} cannot be used: {exception.Message}");
            if (_active.Count == 0)
            {
                _active = Parse(FirstFile);
                return true;
            }
            // What this run began with still counts.
            LastOutcome = FetchOutcome.Failure;
            FailureReason = "InvalidFile";
        }
        return true;
    }

    // A text stands for itself, anything else for its JSON, without the comments that only the file's readers need.
    static Dictionary<string, string> Parse(string file)
    {
        var values = new Dictionary<string, string>();
        using var document = JsonDocument.Parse(file, Lenient);
        foreach (var property in document.RootElement.EnumerateObject())
            values[property.Name] = property.Value.ValueKind == JsonValueKind.String ? property.Value.GetString()! : Write(property.Value);
        return values;
    }

    static string Write(JsonElement value)
    {
        using var text = new MemoryStream();
        using (var writer = new Utf8JsonWriter(text, Plain))
            value.WriteTo(writer);
        return Encoding.UTF8.GetString(text.ToArray());
    }
}
