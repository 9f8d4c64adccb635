/*
 * Decides character by character what may stand in a name. A fixed basic set is joined with the
 * alphabets from a JSON resource on first use and then kept until the app ends. Letters outside
 * that set still pass if the fonts can draw them, and Sanitize filters a whole text by the same
 * test.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General;

/// <summary>The characters that a player may write in a name: every letter that can be drawn, digits and spaces.</summary>
public static class SupportedAlphabet
{
    const string RESOURCE_PATH = "LangFiles/alllangs";
    const string Basic = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789 ";

    static HashSet<char>? _allowed;

    static SupportedAlphabet() => App.Ended += static () => _allowed = null;

    static HashSet<char> Allowed => _allowed ??= Load();

    public static bool IsAllowed(char c) => Allowed.Contains(c) || char.IsLetter(c) && Fonts.CanDraw(c);

    /// <summary>The text without the characters that are not allowed.</summary>
    public static string? Sanitize(string? s) => string.IsNullOrEmpty(s) ? s : string.Concat(s.Where(IsAllowed));

    static HashSet<char> Load()
    {
        var allowed = Basic.ToHashSet();
        if (Resources.Text(RESOURCE_PATH) is not { } json)
        {
            // The basic set is returned and then kept by Allowed, so the resource is not tried
            // again before the app ends.
            ConsoleLog.Error("[SupportedAlphabet] Resource not found: " + RESOURCE_PATH);
            return allowed;
        }
        try
        {
            foreach (var entry in QuasselJson.Deserialize<LangEntry[]>(json) ?? [])
                allowed.UnionWith(entry.Alphabet + entry.AlphabetLower + entry.AccentedLower + entry.AccentedUpper);
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException)
        {
            // Parsing finishes before the first alphabet is added, so text that cannot be parsed
            // leaves just the basic set. Exceptions of other kinds pass on to the caller.
            ConsoleLog.Error("[SupportedAlphabet] Parse failed: " + exception.Message);
        }
        return allowed;
    }

    [JsonSerializable]
    sealed class LangEntry
    {
        public string Alphabet = "";
        public string AlphabetLower = "";
        public string AccentedLower = "";
        public string AccentedUpper = "";
    }
}
