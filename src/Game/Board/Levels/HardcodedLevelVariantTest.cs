using System.Collections.Generic;

namespace Velk.Board.Levels;

/// <summary>Gives part of the players other levels, unless the configuration already decides for their language.</summary>
public static class HardcodedLevelVariantTest
{
    public static void Apply(LevelDataVariantConfig? cfg, int group, int groupThreshold, string suffix, IEnumerable<string>? languages)
    {
        if (cfg == null || languages == null)
            return;
        foreach (var language in languages)
            cfg.Variants.TryAdd(language, group < groupThreshold ? "" : suffix);
    }
}
