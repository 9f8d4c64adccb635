using System.Collections;

namespace Tervin.Quassel.Monetization;

/// <summary>Shows the consent form of the advertising industry where the law asks for it.</summary>
public static class TCFManager
{
    /// <summary>Whether the form has ever been answered.</summary>
    public static bool HasBeenShownBefore() => false;

    internal static void Init()
    {
    }

    internal static bool LoaderHoldRequired() => false;

    /// <summary>Asks if an answer is needed, or in any case when the player wants to change it.</summary>
    internal static IEnumerator AskConsent(bool isRevisiting)
    {
        yield break;
    }
}
