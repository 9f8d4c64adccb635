/*
 * Accepts events, ad impressions and initialisation without doing anything, and reports every
 * player as logged out.
 */
namespace Tervin.Quassel.GameData;

/// <summary>The social network's events and login.</summary>
public static class FacebookSDK
{
    public static bool IsLoggedIn => false;

    public static void LogEvent(string name)
    {
    }

    public static void LogAdImpression(float revenue)
    {
    }

    internal static void Init()
    {
    }
}
