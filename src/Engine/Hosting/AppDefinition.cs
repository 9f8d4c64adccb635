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

    public List<Action> BeforeFirstPicture { get; } = [];

    public List<Action> BeforeFirstScene { get; } = [];

    public List<Action> AfterFirstScene { get; } = [];
}

/// <summary>What whoever starts the program may choose.</summary>
public sealed record AppOptions
{
    /// <summary>The folder for everything that is remembered; the user's own data folder when none is given.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The built content; found beside the program when none is given.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>Turns on the behaviour that helps developers: more log lines, and failures that are raised again.</summary>
    public bool IsDevelopment { get; init; }

    public bool IsOnline { get; init; } = true;
}
