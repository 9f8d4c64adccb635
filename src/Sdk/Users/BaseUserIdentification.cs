using System;
using System.Text.RegularExpressions;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.GameData;

/// <summary>
/// Gives every installation an id. It is made on the device, may be shared with the maker's other programs, and counts as verified
/// once the cloud of the games service holds it.
/// </summary>
abstract partial class BaseUserIdentification
{
    const string USER_ID_KEY = "QZL.TervinID";
    const string VERIFICATION_STATUS_KEY = "QZL.TervinIDVerified";

    public string? ID { get; private set; }

    public bool IsVerified { get; private set; }

    public bool IsRequesting { get; private set; }

    public AuthStatus UserAuthStatus { get; private set; }

    protected virtual string GetLocalId() => Preferences.GetText(USER_ID_KEY);

    protected virtual void SetLocalId(string id) => Preferences.Set(USER_ID_KEY, id);

    protected virtual bool IsLocalVerified() => Preferences.GetInt(VERIFICATION_STATUS_KEY) == 1;

    protected virtual void SetLocalVerified()
    {
        SetAuth(AuthStatus.Authenticated);
        Preferences.Set(VERIFICATION_STATUS_KEY, 1);
    }

    /// <summary>Calls back on the main thread with the device's own id for this program.</summary>
    protected abstract void GetNativeId(Action<string> callback);

    /// <summary>Shares the id with the maker's other programs on the device.</summary>
    protected abstract void SetSharedId(string id);

    protected abstract string GetSharedId();

    protected abstract bool IsSharedVerified();

    protected abstract void SetSharedVerified();

    /// <summary>Reads the id from the cloud and reports how that ended.</summary>
    protected abstract void CheckCloudId();

    /// <summary>Saves the id in the cloud and reports how that ended.</summary>
    protected abstract void SetCloudId(string id);

    /// <summary>Lets the player sign in.</summary>
    public abstract void Authenticate(Action<bool> callback);

    /// <summary>Finds out whether the player is signed in.</summary>
    protected abstract void SetAuthStatus();

    public void CheckID()
    {
        if (ResourceData.GetStore() == Store.Ostrel)
            return;

        IsRequesting = true;
        ID = GetLocalId();
        if (ID != "" && IsLocalVerified())
        {
            Settle(isVerified: true, "Invoking UserIDSet with local id");
            return;
        }

        var shared = GetSharedId();
        if (shared != "")
        {
            TakeSharedId(shared);
        }
        else if (ID == "")
        {
            GetNativeId(OnNativeIdRetrieved);
        }
        else
        {
            SetSharedId(ID);
            MainThreadDispatcher.Enqueue(CheckCloudId);
        }
    }

    public void SetAuthTracker()
    {
        SetAuthStatus();
        AppPauseTracker.AddPersistentPauseStateChangedListener(paused =>
        {
            if (paused && AppPauseTracker.PauseReason == PauseReason.Unknown)
                SetAuthStatus();
        });
    }

    public void SetAuth(AuthStatus status)
    {
        Log.Info("Auth Status", status);
        UserAuthStatus = status;
    }

    public void SetIsRequesting(bool isRequesting) => IsRequesting = isRequesting;

    protected void OnCloudRetrieveSucceeded(string id)
    {
        if (!IsValid(id))
        {
            SetCloudId(ID!);
            return;
        }
        if (id != ID)
        {
            ID = id;
            SetLocalId(id);
            SetSharedId(id);
            Analytics.LogUserIdSetEvent(id, "cloud");
        }
        SetVerified();
        Settle(isVerified: true, "Invoking UserIDSet with cloud id");
    }

    protected void OnCloudRetrieveFailed() => Settle(isVerified: false, "Cloud id retrieve failed");

    protected void OnCloudSaveSucceeded()
    {
        SetVerified();
        Settle(isVerified: true, "Cloud id save succeeded");
    }

    protected void OnCloudSaveFailed() => Settle(isVerified: false, "Cloud id save failed");

    /// <summary>From now on only the one who signs the player in hears of the id.</summary>
    protected static void SetAuthenticationCallback(Action<bool> callback)
    {
        UserIdentification.ResetUserIDListeners();
        UserIdentification.AddUserIDListener((_, isVerified) => MainThreadDispatcher.Enqueue(() => callback(isVerified)));
    }

    void TakeSharedId(string shared)
    {
        if (shared != ID)
        {
            ID = shared;
            SetLocalId(shared);
        }
        if (!IsSharedVerified())
        {
            CheckCloudId();
            return;
        }
        Analytics.LogUserIdSetEvent(shared, "shared");
        SetLocalVerified();
        Settle(isVerified: true, "Invoking UserIDSet with shared id");
    }

    void OnNativeIdRetrieved(string id)
    {
        ID = IsValid(id) ? id : Guid.NewGuid().ToString();
        Log.Info("Native Id", ID);
        Analytics.LogUserIdSetEvent(ID, "new");
        SetLocalId(ID);
        SetSharedId(ID);
        MainThreadDispatcher.Enqueue(CheckCloudId);
    }

    void SetVerified()
    {
        SetLocalVerified();
        SetSharedVerified();
    }

    void Settle(bool isVerified, string message)
    {
        IsVerified |= isVerified;
        IsRequesting = false;
        Log.Info(Tag.CLOUD, message);
        UserIdentification.Announce(ID!, isVerified);
    }

    static bool IsValid(string? id) => id != null && ValidId().IsMatch(id);

    [GeneratedRegex(@"^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}\z", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex ValidId();
}
