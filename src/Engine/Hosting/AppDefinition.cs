using System;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>What a program is made of: its scenes, first one first, and what runs while it starts.</summary>
public sealed class AppDefinition
{
    public string Name { get; init; } = "Program";

    /// <summary>The program's own name among all programs, the same in every version.</summary>
    public string Identifier { get; init; } = "program";

    public string Version { get; init; } = "1.0.0";

    /// <summary>Tells two builds of one version apart.</summary>
    public string Build { get; init; } = "0";

    public IReadOnlyList<SceneDefinition> Scenes { get; init; } = [];

    /// <summary>Tells the player that another copy of the program is open, and that this one will not start.</summary>
    public Action? WhenRunningAlready { get; init; }

    /// <summary>Tells the player why the program can't do what it was started for; with it, no window opens.</summary>
    public Action? Refusal { get; set; }

    public List<Action> BeforeFirstPicture { get; } = [];

    public List<Action> BeforeFirstScene { get; } = [];

    public List<Action> AfterFirstScene { get; } = [];
}
