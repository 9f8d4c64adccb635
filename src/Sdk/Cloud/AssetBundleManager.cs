namespace Tervin.Quassel.Tools;

/// <summary>Fetches content that is not packaged.</summary>
public static class AssetBundleManager
{
    internal static void Init()
    {
    }
}
