using Tervin.Engine;
using Tervin.Palvo.Tools;

namespace Tervin.Trellan.Audio;

public enum AudioType
{
    Sfx,
    Music,
}

/// <summary>One sound of a table, by its path in the content: <c>new("sounds/ui/click")</c>.</summary>
public sealed record AudioData(string Path)
{
    /// <summary>None when the content has no such sound. Of several takes any.</summary>
    public SoundClip? Clip => Resources.Load<SoundClip>(Takes == 1 ? Path : $"{Path}-{PCGRandom.Default.NextInt(1, Takes + 1)}");

    /// <summary>How many takes there are, "...-1", "...-2" and so on: for what is heard so often that it must not always be the same.</summary>
    public int Takes { get; init; } = 1;

    public float Volume { get; init; } = 1;

    /// <summary>Speed and pitch together: 2 is an octave higher.</summary>
    public float Pitch { get; init; } = 1;

    /// <summary>Heard also while a dialog or the guide holds the game.</summary>
    public bool IsAboveHolds { get; init; }

    /// <summary>Music takes the place of the music that plays; effects sound over each other.</summary>
    public AudioType Type { get; init; }
}
