namespace Tervin.Quassel.Tools;

/// <summary>Receives messages that are sent to the player's device.</summary>
public static class PushNotificationManager
{
    internal static void Init()
    {
    }
}
