namespace Tervin.Quassel.Tools;

/// <summary>Offers shortcuts on the program's icon.</summary>
public static class QuickActionManager
{
    internal static void Init()
    {
    }
}
