using System;
using System.Collections.Generic;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Tervin.Engine;

/// <summary>
/// The preferences as text. One value a line: its kind, its key and itself, so that one damaged line costs one value. The last line
/// vouches for all before it: without it, a file that lost its second half would look like one with fewer values.
/// </summary>
static class PreferencesText
{
    const string End = "end\t";

    public static string Write(Dictionary<string, object> values)
    {
        if (values.Count == 0)
            return "";
        var text = new StringBuilder();
        foreach (var (key, value) in values)
        {
            var (kind, content) = value switch
            {
                int number => ('i', number.ToString(CultureInfo.InvariantCulture)),
                float number => ('f', number.ToString("R", CultureInfo.InvariantCulture)),
                _ => ('t', Escape((string)value)),
            };
            text.Append(kind).Append('\t').Append(Escape(key)).Append('\t').Append(content).Append('\n');
        }
        var digest = Digest(text.ToString());
        return text.Append(End).Append(digest).Append('\n').ToString();
    }

    /// <summary>Whether the last line vouches for all before it. Files of old versions and those written by hand have no such line.</summary>
    public static bool? IsWhole(string text)
    {
        var end = text.LastIndexOf('\n' + End, StringComparison.Ordinal) + 1;
        return end == 0 ? null : text[(end + End.Length)..].TrimEnd('\n') == Digest(text[..end]);
    }

    /// <summary>Adds what the text holds and says how many lines are damaged.</summary>
    public static int Read(string text, Dictionary<string, object> values)
    {
        var damaged = 0;
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.StartsWith(End, StringComparison.Ordinal))
                continue;
            if (line.Split('\t') is [{ Length: 1 } kind, var key, var content] && Parse(kind[0], content) is { } value)
                values[Unescape(key)] = value;
            else
                damaged++;
        }
        return damaged;
    }

    static string Digest(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, 8));

    static object? Parse(char kind, string content) => kind switch
    {
        't' => Unescape(content),
        'i' when int.TryParse(content, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) => number,
        'f' when float.TryParse(content, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) => number,
        _ => null,
    };

    static string Escape(string text) => text.Replace("\\", "\\\\").Replace("\t", "\\t").Replace("\n", "\\n").Replace("\r", "\\r");

    static string Unescape(string text)
    {
        if (!text.Contains('\\'))
            return text;
        var plain = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] != '\\' || i + 1 == text.Length)
            {
                plain.Append(text[i]);
                continue;
            }
            i++;
            plain.Append(text[i] switch { 't' => '\t', 'n' => '\n', 'r' => '\r', var other => other });
        }
        return plain.ToString();
    }
}
