using System;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.WeeklyEvent;

/// <summary>How an event looks and what is collected in it. Its texts and its picture carry the key, too.</summary>
/// <param name="Key">The season or the occasion.</param>
/// <param name="Icon">What is collected.</param>
/// <param name="Vista">The ground of its button.</param>
public sealed record WeeklyEventTheme(string Key, string Icon, Vista Vista)
{
    public static readonly WeeklyEventTheme[] All =
    [
        new("spring", Icons.Clover, Vista.Meadow),
        new("summer", Icons.Shell, Vista.Lake),
        new("autumn", Icons.Acorn, Vista.Dune),
        new("winter", Icons.Snowflake, Vista.Dusk),
        new("valentines", Icons.Heart, Vista.Canyon),
        new("worldCup", Icons.Football, Vista.Meadow) { Sound = WeeklyEventAudioKey.Football },
    ];

    /// <summary>Heard when something is collected.</summary>
    public WeeklyEventAudioKey Sound { get; init; } = WeeklyEventAudioKey.Clover;

    public VectorPicture? Picture => Resources.Load<VectorPicture>("pictures/weekly-event/" + Key);

    public static bool IsKnown(string key) => Array.Exists(All, theme => theme.Key == key);

    /// <summary>The theme of a key; without one it is spring.</summary>
    public static WeeklyEventTheme Of(string? key) => Array.Find(All, theme => theme.Key == key) ?? All[0];
}
