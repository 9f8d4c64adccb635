namespace Tervin.Quassel.GameData.Internal;

/// <summary>Sorts countries by what advertising pays there.</summary>
public static class CountryTierTracker
{
    internal static void Init()
    {
    }
}
