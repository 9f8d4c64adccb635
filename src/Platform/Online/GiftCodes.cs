using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>
/// Stands in for the service that knows gift codes, with a file in the data folder: for each code the answer it gets, such as
/// <c>{ "BLED26": "250|0|0|0|5" }</c>. Without the file nobody answers.
/// </summary>
public static class GiftCodes
{
    const string FileName = "gift-codes.json";
    const string UsedKey = "Online.UsedGiftCodes";
    const string Unknown = "101";
    const string Used = "102";

    static readonly JsonSerializerOptions Lenient = new() { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    static GiftCodes() => App.Ended += static () => (IsSilent, AnswerTime) = (false, 0);

    /// <summary>Whether the service is out of reach.</summary>
    public static bool IsSilent { get; set; }

    /// <summary>Seconds until an answer comes.</summary>
    public static double AnswerTime { get; set; }

    /// <summary>
    /// Gives the answer to a code, or none. A code that was answered is used up; that gets to the disk in the next write, so in the one
    /// with which whoever hears the answer keeps the gift.
    /// </summary>
    public static void Redeem(string code, Action<string?> answered) =>
        Tweens.Call(AnswerTime, () => answered(IsSilent || !Network.IsReachable ? null : AnswerTo(code))).InRealTime();

    static string? AnswerTo(string code)
    {
        if (ReadFile() is not { } codes)
            return null;
        if (!codes.TryGetValue(code, out var answer))
            return Unknown;
        var used = Preferences.GetText(UsedKey).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        if (used.Contains(code))
            return Used;
        Preferences.Set(UsedKey, string.Join('\n', used.Append(code)));
        return answer;
    }

    static Dictionary<string, string>? ReadFile()
    {
        var file = Path.Combine(DataFolder.Path, FileName);
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file), Lenient) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            ConsoleLog.Error($"{file} cannot be used: {exception.Message}");
            return null;
        }
    }
}
