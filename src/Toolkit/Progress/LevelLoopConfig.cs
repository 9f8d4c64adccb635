using System;

namespace Tervin.Trellan.Progress;

/// <summary>What a player meets after the last level.</summary>
public sealed class LevelLoopConfig(int loopOffset = 1314, int explorerWindowSize = 10)
{
    /// <summary>How many levels at the beginning are not played again.</summary>
    public int LoopOffset { get; } = Math.Max(loopOffset, 0);

    /// <summary>How many sections ahead the map shows.</summary>
    public int ExplorerWindowSize { get; } = Math.Max(explorerWindowSize, 0);
}
