using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>
/// Stands in for the online services that a game company runs: remote values, events and crash reports.
/// Everything stays on this computer. Tests can make the services behave badly.
/// </summary>
public static class OnlineServices
{
    static OnlineServices() => App.Ended += Reset;

    /// <summary>False as in a build that was made without these services.</summary>
    public static bool AreInstalled { get; set; } = true;

    /// <summary>What keeps the services from starting; none when all is well.</summary>
    public static string? Obstacle { get; set; }

    /// <summary>How the next fetches of remote values go.</summary>
    public static FetchOutcome Outcome { get; set; }

    /// <summary>Seconds that a fetch takes.</summary>
    public static double FetchTime { get; set; }

    /// <summary>This installation's own name, made at the first start.</summary>
    public static string InstallationId
    {
        get
        {
            const string key = "Online.InstallationId";

            if (!Preferences.Has(key))
                Preferences.Set(key, System.Guid.NewGuid().ToString("N"));
            return Preferences.GetText(key);
        }
    }

    /// <summary>Deletes all that was reported, with the player's name in it. Until the program ends, nothing more is written.</summary>
    public static void DeleteReports() => ReportFile.DeleteAll();

    static void Reset()
    {
        AreInstalled = true;
        Obstacle = null;
        Outcome = FetchOutcome.Success;
        FetchTime = 0;
    }
}
