using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Knows whom our own question about privacy concerns, and shows it.</summary>
class BaseGdprManager
{
    /// <summary>Whether the law at the player's place wants the question: that of California does.</summary>
    public virtual bool IsGDPRApplicable(LocationData locationData) => locationData is { CountryCode: "US", Region: "CA" };

    public virtual void OpenPopup()
    {
        if (!GdprManager.PrivacyPanel.Exists())
            GdprManager.PrivacyPanel = UIElements.Open(DeveloperData.Instance.CustomPrivacyPrefab ?? ResourceData.Instance.PrivacyPanel, nameof(ResourceData.PrivacyPanel));
    }

    public virtual void ClosePopup()
    {
        if (GdprManager.PrivacyPanel.Exists())
            UIElements.Close(GdprManager.PrivacyPanel);
        GdprManager.PrivacyPanel = null;
    }
}
