/*
 * Loads and shows the form of ConsentPlatform and passes its results on through the callbacks of
 * BaseCMP. Show needs a successful Load and asks only when the stored answer is missing,
 * unreadable or too old; ForceShow checks neither. Both ask through Ask, and OnFormDismissed then
 * reports either a failure or the closing, with a changed answer told first.
 */
using Tervin.Platform;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Asks through the platform that comes with the second ad network.</summary>
sealed class GoogleCMP : BaseCMP
{
    string _currentTCString = "";

    public override string Name => "google";

    public override long Id => 300;

    public override void Load() => ConsentPlatform.Load(error =>
    {
        if (error != null)
        {
            OnLoadFailed("Couldn't load form: " + error);
            return;
        }
        isLoaded = true;
        if (TCFManager.HasBeenShownBefore())
            onLoadCompleted.SafeInvoke(TCFStatus.Completed);
        else
            onLoadCompleted.SafeInvoke(ConsentPlatform.Need == ConsentNeed.Required ? TCFStatus.Loaded : TCFStatus.NotNeeded);
    });

    public override void Show()
    {
        if (!isLoaded)
            OnLoadFailed("Consent form is not loaded.");
        else if (IsCmpChangeReConsentNeeded)
            Ask();
        else
            onLoadCompleted.SafeInvoke(TCFStatus.Completed);
    }

    public override void ForceShow() => Ask();

    void Ask()
    {
        // Taken before the form opens, because OnFormDismissed compares it with the text stored
        // afterwards to notice a new answer.
        _currentTCString = NativeData.TCString;
        ConsentPlatform.Show(OnFormDismissed);
    }

    void OnFormDismissed(string? error)
    {
        if (error != null)
        {
            OnFailedToShow("Couldn't show form: " + error);
            return;
        }
        if (NativeData.TCString != _currentTCString)
            OnConsentChanged();
        OnClosed();
    }
}
