namespace Tervin.Quassel.Tools;

/// <summary>Opens the help articles and the support mail.</summary>
public static class HelpCenter
{
    internal static void Init()
    {
    }
}
