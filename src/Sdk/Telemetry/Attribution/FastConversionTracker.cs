namespace Tervin.Quassel.GameData.Internal;

/// <summary>Reports early signs of a valuable player.</summary>
public static class FastConversionTracker
{
    internal static void Init()
    {
    }
}
