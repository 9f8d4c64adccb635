namespace Tervin.Quassel.Tools;

/// <summary>Follows links that open the program.</summary>
public static class DeeplinkManager
{
    internal static void Init()
    {
    }
}
