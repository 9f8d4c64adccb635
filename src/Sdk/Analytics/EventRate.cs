namespace Tervin.Quassel.GameData.Internal;

/// <summary>Decides which share of the players sends an event.</summary>
public static class EventRate
{
    internal static void Init()
    {
    }
}
