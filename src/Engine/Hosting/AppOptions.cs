namespace Tervin.Engine;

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

    /// <summary>What the program was started for, such as a link; empty when the player just opened it.</summary>
    public string Request { get; init; } = "";
}
