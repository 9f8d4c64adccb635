namespace Tervin.Quassel.GameData;

/// <summary>The social network's events and login.</summary>
public static class FacebookSDK
{
    internal static void Init()
    {
    }
}
