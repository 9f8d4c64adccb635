using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Envelope;

namespace Velk.Desktop;

/// <summary>What becomes of everything that the program stores when the player goes on at another computer.</summary>
static class GameKeys
{
    /// <summary>Everybody's decisions.</summary>
    public static IEnumerable<StoredKeys> All => [SharedKeys.Record, Own, OldSaves, .. Features.All.Select(static feature => feature.StoredKeys)];

    /// <summary>What belongs to no feature.</summary>
    static readonly StoredKeys Own = new()
    {
        Travelling = ["LevelSession_*/*", "Normal/*", "FTUE/PowerUpUnlocked_*"],
        // The wheel counts in starts.
        Combined = [KeyComparisonInfo.Higher("QZL.ColdStartCount")],
    };

    /// <summary>What versions of long ago have left on a computer, and the notes that it was taken over.</summary>
    static readonly StoredKeys OldSaves = new()
    {
        Staying =
        [
            "System/legacy_*", "System/stats_backfill_completed", "firstrun", "user_first_time_in_game", "language", "level", "level_*", "coin",
            "hint_value", "reveal_hint_value", "freeze_hint_value", "rocket_value", "tutorial_*", "music", "soundfx", "haptic", "extraword_*",
            "weekly_event_*", "daily_gift_status_*", "unlocked_*", "*_v2", "butterfly_total_catched", "fortune_wheel_daily_count",
            "goldenwheel_close_count", "GMC.*",
        ],
    };
}
