using System;
using System.Collections.Generic;
using Tervin.Trellan.Settings;

namespace Tervin.Trellan.Envelope;

/// <summary>
/// What a feature brings to the program: its switch, its rows in the settings, what it stores, and the installers that go to each place.
/// A place installs its own things first, then those of all features that are on, in the order of the program's list.
/// </summary>
public sealed class Feature(string name)
{
    public string Name => name;

    /// <summary>Whether this game has it. What is off leaves no trace.</summary>
    public Func<MetaFeatureToggles, bool> IsOn { get; init; } = static _ => true;

    /// <summary>The features that it builds on: without them it is off, too.</summary>
    public IReadOnlyList<Feature> Needs { get; init; } = [];

    /// <summary>There from the program's start, before anything of the player is known.</summary>
    public IReadOnlyList<Type> Program { get; init; } = [];

    /// <summary>There as long as the player is, across all scenes.</summary>
    public IReadOnlyList<Type> Project { get; init; } = [];

    public IReadOnlyList<Type> Menu { get; init; } = [];

    /// <summary>A level of the journey.</summary>
    public IReadOnlyList<Type> Level { get; init; } = [];

    public IReadOnlyList<Type> DailyPuzzle { get; init; } = [];

    public IReadOnlyList<Type> BonusRound { get; init; } = [];

    /// <summary>What stands on the screen after a level or a bonus round.</summary>
    public IReadOnlyList<Type> EndScreen { get; init; } = [];

    /// <summary>What only it counts of what a player does, by the name in the statistics.</summary>
    public IReadOnlyList<string> Statistics { get; init; } = [];

    /// <summary>What it stores, and what of that goes with the player to another computer. A test fails for any key left out.</summary>
    public StoredKeys StoredKeys { get; init; } = new();

    /// <summary>Its lines in the settings of the menu.</summary>
    public IReadOnlyList<SettingsRow> SettingsRows { get; init; } = [];
}
