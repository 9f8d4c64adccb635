using System;
using System.Collections.Generic;
using System.Text;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Keys and values in one text. A value may run over several lines.</summary>
static class KeyValueText
{
    public const char KEY_VALUE_SEPARATOR = '\u222B';
    const char CONFIG_SEPARATOR = '\n';

    public static Dictionary<string, string> Read(string? text)
    {
        var values = new Dictionary<string, string>();
        var parts = (text ?? "").Trim().Split(KEY_VALUE_SEPARATOR);
        if (parts.Length < 2)
            return values;

        var key = parts[0];
        foreach (var part in parts.AsSpan(1, parts.Length - 2))
        {
            // The last line already names the next key.
            var end = part.LastIndexOf(CONFIG_SEPARATOR);
            if (end < 0)
                continue;
            values.Add(key, part[..end]);
            key = part[(end + 1)..];
        }
        values.Add(key, parts[^1]);
        return values;
    }

    public static string Write(IEnumerable<KeyValuePair<string, string>> values)
    {
        var text = new StringBuilder();
        foreach (var (key, value) in values)
        {
            // A value with the separator could not be read back, and would take others with it.
            if (!value.Contains(KEY_VALUE_SEPARATOR) && key.AsSpan().IndexOfAny(KEY_VALUE_SEPARATOR, CONFIG_SEPARATOR) < 0)
                text.Append(key).Append(KEY_VALUE_SEPARATOR).Append(value).Append(CONFIG_SEPARATOR);
        }
        return text.Length == 0 ? "" : text.ToString(0, text.Length - 1);
    }
}
