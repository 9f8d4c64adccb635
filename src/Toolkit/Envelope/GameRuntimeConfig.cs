using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Purchases;

namespace Tervin.Trellan.Envelope;

/// <summary>What one game tells the parts that all our games share.</summary>
public sealed record GameRuntimeConfig
{
    /// <summary>Names the game in error messages.</summary>
    public string GameKey { get; init; } = "";

    /// <summary>How the ids of all products of this game begin.</summary>
    public string IapKeyPrefix { get; init; } = "";

    public IReadOnlyList<SceneEntry> Scenes { get; init; } = [];

    public MenuConfig MenuConfig { get; init; } = new();

    public IAPConfigProvider? IapConfigProvider { get; init; }

    public LanguageCatalogProvider? LanguageCatalog { get; init; }

    public LevelLoopConfig? LevelLoop { get; init; }

    public MetaFeatureToggles MetaFeatures { get; init; } = new();

    /// <summary>All features that the program has, in the order in which they are installed.</summary>
    public IReadOnlyList<Feature> Features { get; init; } = [];

    /// <summary>What the game counts of what a player does, whatever features it has.</summary>
    public IReadOnlyList<string> Statistics { get; init; } = [];

    public IEnumerable<Feature> ActiveFeatures => Features.Where(IsActive);

    public bool HasLanguageCatalog => LanguageCatalog != null;

    public IAPConfigProvider RequireIapConfigProvider() => Require(IapConfigProvider);

    public LanguageCatalogProvider RequireLanguageCatalog() => Require(LanguageCatalog);

    public LevelLoopConfig RequireLevelLoop() => Require(LevelLoop);

    /// <summary>Whether anybody counts this: only then it can be asked for.</summary>
    public bool Counts(string statistic) => Statistics.Contains(statistic) || ActiveFeatures.Any(feature => feature.Statistics.Contains(statistic));

    /// <summary>What a place of the game is called among the program's scenes.</summary>
    public string GetSceneName(Scene scene)
    {
        foreach (var entry in Scenes)
        {
            if (entry.Scene == scene)
                return entry.SceneName;
        }
        throw new InvalidOperationException($"[GameEnvelope] Game '{GameKey}' has no scene mapping for '{scene}'.");
    }

    bool IsActive(Feature feature) => Features.Contains(feature) && feature.IsOn(MetaFeatures) && feature.Needs.All(IsActive);

    T Require<T>(T? part) where T : class =>
        part ?? throw new InvalidOperationException($"[GameEnvelope] Game '{GameKey}' has no {typeof(T).Name}.");

    public sealed record SceneEntry(Scene Scene, string SceneName);
}
