using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>The texts of one language by their keys, read from the content when the first one is needed.</summary>
public sealed class TextTable(string path)
{
    /// <summary>What a key without a text shows.</summary>
    public const string Missing = "%@";

    readonly HashSet<string> _missed = [];
    Dictionary<string, string>? _textDict;

    public Dictionary<string, string> TextDict => _textDict ??= NeededContent.Read<Dictionary<string, string>>(path) ?? [];

    public string Find(string key)
    {
        if (TextDict.TryGetValue(key, out var text))
            return text;
        if (_missed.Add(key))
            ConsoleLog.Warning($"There is no text \"{key}\" in {path}.");
        return Missing;
    }
}
