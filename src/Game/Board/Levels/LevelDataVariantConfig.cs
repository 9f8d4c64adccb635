using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.Board.Levels;

/// <summary>Which players get other level files: a suffix for each language folder.</summary>
[JsonSerializable]
public class LevelDataVariantConfig
{
    [JsonAlias("v")]
    public Dictionary<string, string> Variants = [];

    public string? GetVariantSuffix(string baseFolderKey) =>
        Variants.GetValueOrDefault(baseFolderKey) is { Length: > 0 } suffix ? suffix : null;
}
