using System.Collections.Generic;

namespace Velk.LevelEnd;

/// <summary>The lanterns that have arrived and wait for the one who calls them.</summary>
public sealed class EndGameGlowRegistry
{
    readonly List<EndGameGlow> _glows = [];

    public IReadOnlyList<EndGameGlow> All => _glows;

    public void Add(EndGameGlow glow) => _glows.Add(glow);

    public void Clear() => _glows.Clear();
}
