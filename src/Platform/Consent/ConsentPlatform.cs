using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>
/// Stands in for the service that asks, on behalf of all advertisers, what they may learn about a player. It asks only where the game
/// shows itself as on a phone in Europe; tests can make it fail or answer late.
/// </summary>
public static class ConsentPlatform
{
    const string ConsentKey = "IABTCF_TCString";

    /// <summary>The European Economic Area, the United Kingdom and Switzerland.</summary>
    static readonly HashSet<string> Countries =
    [
        "AT", "BE", "BG", "HR", "CY", "CZ", "DK", "EE", "FI", "FR", "DE", "GR", "HU", "IE", "IT", "LV", "LT", "LU", "MT", "NL", "PL", "PT",
        "RO", "SK", "SI", "ES", "SE", "IS", "LI", "NO", "GB", "CH",
    ];

    static ConsentPlatform() => App.Ended += Reset;

    /// <summary>Puts its questions before the player: hears the present answer if there is one, and calls with the new one.</summary>
    public static Action<bool?, Action<bool>>? Ask { get; set; }

    /// <summary>What goes wrong when it should load; none when all is well.</summary>
    public static string? LoadFault { get; set; }

    /// <summary>What goes wrong when it should ask.</summary>
    public static string? ShowFault { get; set; }

    /// <summary>Seconds until it has loaded.</summary>
    public static double LoadTime { get; set; }

    public static ConsentNeed Need => !Countries.Contains(Phone.Country) ? ConsentNeed.NotRequired
        : Preferences.Has(ConsentKey) ? ConsentNeed.Obtained : ConsentNeed.Required;

    /// <summary>Finds out what holds for this player, and calls with what went wrong, if anything did.</summary>
    public static void Load(Action<string?> loaded)
    {
        if (LoadTime == 0)
            loaded(LoadFault);
        else
            Tweens.Call(LoadTime, () => loaded(LoadFault)).InRealTime();
    }

    /// <summary>Asks, and calls once the player has answered, or with what went wrong.</summary>
    public static void Show(Action<string?> dismissed)
    {
        if (ShowFault != null || Ask == null)
        {
            dismissed(ShowFault ?? "There is no screen to ask on");
            return;
        }
        Ask(ConsentText.AllowsAll(Preferences.GetText(ConsentKey)), allowsAll =>
        {
            Preferences.Set(ConsentKey, ConsentText.Write(allowsAll, Clock.UtcNow));
            dismissed(null);
        });
    }

    static void Reset()
    {
        Ask = null;
        LoadFault = ShowFault = null;
        LoadTime = 0;
    }
}
