namespace Tervin.Quassel.GameData.Internal;

/// <summary>Reports the display settings at the first start.</summary>
public static class NativeDataManager
{
    internal static void Init()
    {
    }
}
