/*
 * Opens a notice and holds the waiting routine until the popup is gone. ClosePopup stores that it
 * was read, and that flag skips the notice in later calls unless they are forced.
 */
using System.Collections;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization;

/// <summary>Tells once what is reported, in a program without ads.</summary>
public static class PrivacyNoticeManager
{
    const string INFO_POPUP_SEEN_KEY = "QZL.Privacy.InfoPopupSeen";

    static SceneObject? _infoPopup;

    static PrivacyNoticeManager() => App.Ended += static () => _infoPopup = null;

    public static Routine AskConsentAsync(bool forced) => CoroutineManager.Invoke(AskConsentIEnumerator(forced));

    /// <summary>The player has read it.</summary>
    public static void ClosePopup()
    {
        // Only a popup that still exists counts as read; if it vanished some other way, the flag
        // stays unset.
        if (_infoPopup.Exists())
        {
            Preferences.Set(INFO_POPUP_SEEN_KEY, 1);
            UIElements.Close(_infoPopup);
        }
        _infoPopup = null;
    }

    static IEnumerator AskConsentIEnumerator(bool forced)
    {
        if (Preferences.GetInt(INFO_POPUP_SEEN_KEY) == 1 && !forced)
            yield break;
        // A second call during an open notice waits for the same popup.
        if (!_infoPopup.Exists())
            _infoPopup = UIElements.Open(DeveloperData.Instance.CustomPrivacyPopup ?? ResourceData.Instance.PrivacyPopup, nameof(ResourceData.PrivacyPopup));
        yield return Wait.While(static () => _infoPopup.Exists());
    }
}
