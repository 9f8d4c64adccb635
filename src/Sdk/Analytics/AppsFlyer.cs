namespace Tervin.Quassel.GameData;

/// <summary>Reports installs and purchases to install attribution.</summary>
public static class AppsFlyer
{
    internal static void EarlyInit()
    {
    }

    internal static void Init()
    {
    }
}
