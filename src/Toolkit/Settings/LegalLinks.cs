using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;

namespace Tervin.Trellan.Settings;

/// <summary>The pages that the law asks for.</summary>
public static class LegalLinks
{
    /// <summary>Whether the game has such pages; without an address nobody should be offered one.</summary>
    public static bool Exist => PrivacyManager.HasPrivacyPolicy;

    public static void OpenPrivacyPolicy() => PrivacyManager.OpenPrivacyPolicyURL();

    /// <summary>Without a page of their own, the terms stand in the policy.</summary>
    public static void OpenTermsOfUse()
    {
        var terms = QuasselData.Instance.TermsOfUse;
        Computer.OpenUrl(terms != "" ? terms : QuasselData.Instance.PrivacyPolicy);
    }
}
