namespace Tervin.Quassel.Tools;

/// <summary>Fetches content that is not packaged.</summary>
public static class AssetBundleManager
{
    internal static string GetServiceLog() => "nothing is fetched";

    internal static void Init()
    {
    }
}
