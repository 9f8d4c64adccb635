using System;
using System.Linq;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Progress;

/// <summary>What a player meets after the last level.</summary>
public sealed class LevelLoopConfig(int loopOffset = 1314, int explorerWindowSize = 10)
{
    /// <summary>How many levels at the beginning are not played again.</summary>
    public int LoopOffset { get; } = Math.Max(loopOffset, 0);

    /// <summary>How many sections ahead the map shows.</summary>
    public int ExplorerWindowSize { get; } = Math.Max(explorerWindowSize, 0);

    /// <summary>A second lap as the journey names it, however many levels lie before it.</summary>
    public static LevelLoopConfig OfJourney()
    {
        var journey = NeededContent.Read<GamePropertiesRoot>("GameData/gameproperties") ?? new();
        var before = journey.Sections.TakeWhile(section => section.SectionID != journey.SecondLap);
        return new(before.SelectMany(static section => section.Sets).Sum(static set => set.Levels));
    }
}
