using System;
using System.Collections.Generic;
using System.Globalization;
using System.Text;

namespace Tervin.Engine;

/// <summary>The preferences as text. One value a line: its kind, its key and itself, so that one damaged line costs one value.</summary>
static class PreferencesText
{
    public static string Write(Dictionary<string, object> values)
    {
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
        return text.ToString();
    }

    /// <summary>Adds what the text holds and says how many lines are damaged.</summary>
    public static int Read(string text, Dictionary<string, object> values)
    {
        var damaged = 0;
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.Split('\t') is [{ Length: 1 } kind, var key, var content] && Parse(kind[0], content) is { } value)
                values[Unescape(key)] = value;
            else
                damaged++;
        }
        return damaged;
    }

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
