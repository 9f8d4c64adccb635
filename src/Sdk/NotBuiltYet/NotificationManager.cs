namespace Tervin.Quassel.Tools;

/// <summary>Schedules reminders on the device.</summary>
public static class NotificationManager
{
    internal static void Init()
    {
    }
}
