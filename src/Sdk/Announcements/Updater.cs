namespace Tervin.Quassel.Monetization;

/// <summary>Tells players about a newer version.</summary>
public static class Updater
{
    internal static void Init()
    {
    }
}
