using System.Collections;

namespace Tervin.Quassel.Monetization;

/// <summary>Asks for consent with a popup of our own where the industry's form is not used.</summary>
public static class GdprManager
{
    /// <summary>Whether the player has said yes or no.</summary>
    public static bool HasBeenAnswered() => false;

    public static ConsentStatus GetStatus() => ConsentStatus.Unknown;

    internal static void Init()
    {
    }

    internal static bool LoaderHoldRequired() => false;

    internal static IEnumerator AskConsent(bool isRevisiting)
    {
        yield break;
    }
}
