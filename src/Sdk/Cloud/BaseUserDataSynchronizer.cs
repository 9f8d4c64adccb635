using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>
/// Keeps a copy of the player's data in the cloud. At the start it brings together what other devices have saved there with what is
/// here; from then on it only saves. A platform fills the operations that reach its store, which may take their time: their answers
/// come on the main thread.
/// </summary>
abstract partial class BaseUserDataSynchronizer
{
    protected const string DEVICE_TIMESTAMPS_KEY = "QZL.LastDeviceTimestamps";
    const string LAST_DATA_CHANGE_KEY = "QZL.LastDataChange";
    const string LAST_CLOUD_DEVICE_CHANGE_KEY = "QZL.LastDeviceChange";
    const string LOCAL_DATA_SYNCED_VALUES_KEY = "QZL.ChangedUserData";

    /// <summary>Stands in the place of the changed values while a whole copy is on its way.</summary>
    const string INITIALIZE_EMPTY_KEY = "QZL.InitializeEmpty";
    const string CLOUD_SAVE_PD_DOMAIN = "QZLPD.CloudSave";
    const string LOCAL_DATA_VERSION_PD_KEY = "LocalDataVersion";
    const string DETECTED_DATA_VERSION_PD_KEY = "DetectedDataVersion";

    /// <summary>What the selection rules would have compared when this device and the cloud last had the same.</summary>
    const string SYNCED_SELECTION_PD_KEY = "SyncedSelection";

    /// <summary>What started the running work; every report names it.</summary>
    static string _currentSource = "init";

    protected readonly string cloudDataKey = UserDataSynchronizer.DataKey;

    /// <summary>What the cloud holds, as far as is known; none until a fetch has ended well.</summary>
    Dictionary<string, object?>? _latestServerData;

    UserDataConfig? _userDataConfig;
    CloudStanding _standing;

    /// <summary>The game has begun with the data that it found: what is fetched now comes too late.</summary>
    bool _lockUserData;

    static BaseUserDataSynchronizer() => App.Ended += static () => _currentSource = "init";

    /// <summary>Whether the game waits for an answer.</summary>
    public bool IsRequesting => _standing == CloudStanding.Asked && !_lockUserData;

    public bool IsOvertaken => _standing == CloudStanding.Overtaken;

    public bool NewDataVersionDetected => _standing == CloudStanding.Outdated;

    public bool IsActive => CloudPrefsConfig.Instance.IsActive && _userDataConfig is { dbActive: true };

    bool ServerSaveActive => _userDataConfig is { serverSave: true } && ResourceData.GetStore() != Store.Ostrel;

    /// <summary>Reads when each game was last saved; an empty text when none was.</summary>
    protected abstract void GetLastCloudUpdateTimestamp(Action<string> onSuccess, Action? onFail);

    protected abstract void SetLastCloudUpdateTimestamp(string lastCloudUpdateTimestamp, Action onSuccess, Action? onFail);

    protected abstract void GetCloudData(Action<string> onSuccess, Action onEmpty, Action onFail);

    protected abstract void SetCloudData(string data, Action onSuccess, Action onFail);

    protected abstract void GetSpecificCloudData(string key, Action<string> onSuccess, Action onEmpty, Action onFail);

    protected abstract void SetSpecificCloudData(string key, string data, Action onSuccess, Action onFail);

    public void CheckRequirementsAndInit()
    {
        SetRemoteConfig();
        RemoteConfigManager.AddFetchListener(SetRemoteConfig);
        if (IsActive)
            InitOperations();
    }

    /// <summary>The game begins: its data must not change any more.</summary>
    public void LockUserData() => _lockUserData = true;

    public void SetIsRequesting(bool isRequesting) => _standing = isRequesting ? CloudStanding.Asked : CloudStanding.Unknown;

    /// <summary>Fetches once more and brings together, for a game that says itself when its data may change.</summary>
    public void FetchUserData(Action<CloudFetchStatus> callback)
    {
        var isAsked = _standing == CloudStanding.Asked;
        if (!IsActive || isAsked || !UserIdentification.IsVerified())
        {
            callback.SafeInvoke(!IsActive ? CloudFetchStatus.NotActivated : isAsked ? CloudFetchStatus.AlreadyFetching : CloudFetchStatus.NotVerified);
            return;
        }
        _lockUserData = false;
        UserDataSynchronizer.AddChangeListener((values, _) =>
            callback(values == null ? CloudFetchStatus.Fail : values.Count > 0 ? CloudFetchStatus.Success : CloudFetchStatus.Empty));
        _currentSource = "manual_request";
        Setup();
    }

    public void FetchSpecificCloudData(string key, Action<string> onSuccess, Action onEmpty, Action onFail) =>
        GetSpecificCloudData(key, onSuccess, onEmpty, onFail);

    public void DeleteSpecificCloudData(string key, Action onSuccess, Action onFail) => SetSpecificCloudData(key, "{}", onSuccess, onFail);

    /// <summary>When this device last had the same data as the cloud.</summary>
    public DateTime GetLastSaveDate() => CloudTimestamp.Read(GetLocalDataTimestamp());

    void SetRemoteConfig() => _userDataConfig = RemoteConfigManager.GetJsonClass("QZL_user_data_config", new UserDataConfig(), QuasselJson.BINDING_FLAGS);

    void InitOperations()
    {
        PrepareDataEntryRules();
        FollowPauses();
        _standing = CloudStanding.Unknown;
        if (UserIdentification.IsVerified() || ResourceData.GetStore() == Store.Ostrel)
        {
            Log.Info(Tag.CLOUD, "User ID verified, setting up user data synchronizer");
            _currentSource = "init";
            Setup();
            return;
        }
        Log.Info(Tag.CLOUD, "User ID not verified, waiting for verification");
        UserIdentification.AddUserIDListener(OnUserIdSet);
    }

    void OnUserIdSet(string id, bool isVerified)
    {
        Log.Info(Tag.CLOUD, $"User ID set: {id}, verified: {isVerified}");
        UserIdentification.RemoveUserIDListener(OnUserIdSet);
        if (!isVerified)
        {
            // Nothing will come: whoever waits for the cloud need not wait any more.
            EndRequest(CloudStanding.Unknown, [], CloudFetchStatus.NotVerified);
            return;
        }
        _currentSource = "id_verified";
        Setup();
    }

    void Setup()
    {
        if (_standing == CloudStanding.Forgotten || CheckPendingDataVersionUpdate())
            return;
        _standing = CloudStanding.Asked;
        Log.Info(Tag.CLOUD, "Setting up user data synchronizer");
        GetLastCloudUpdateTimestamp(CompareCloudAndLocalTimestamp, GetLastCloudUpdateTimestampOnFail);
    }

    void GetLastCloudUpdateTimestampOnFail()
    {
        Log.Error(Tag.CLOUD, "Failed to get last cloud update timestamp");
        FailRequest();
    }

    void FailRequest() => EndRequest(_latestServerData == null ? CloudStanding.Unknown : CloudStanding.InStep, null, CloudFetchStatus.Fail);

    /// <summary>The one way in which a request ends. Whoever hears of it changes their data, so once the game has begun nobody does.</summary>
    void EndRequest(CloudStanding standing, Dictionary<string, object>? values, CloudFetchStatus status)
    {
        if (!_lockUserData)
            UserDataSynchronizer.TellChange(values, status);
        if (_standing == CloudStanding.Asked)
            _standing = standing;
    }

    /// <summary>Asks once more where nothing was learned at the start: the store may have been out of reach only for a moment.</summary>
    public void AskAgain()
    {
        if (_standing != CloudStanding.Unknown || !_lockUserData || UserIdentification.GetAuthStatus() == AuthStatus.NotAuthenticated)
            return;
        if (UserIdentification.IsVerified())
        {
            Setup();
        }
        else if (!UserIdentification.IsRequesting())
        {
            UserIdentification.AddUserIDListener(OnUserIdSet);
            UserIdentification.CheckAgain();
        }
    }

    /// <summary>Another device's data count, and this run has begun without them: nothing goes there until the program has started again.</summary>
    public void BeOvertaken()
    {
        if (_standing is not (CloudStanding.Unknown or CloudStanding.Asked or CloudStanding.InStep))
            return;
        Log.Warning(Tag.CLOUD, "More was done on another device: nothing is saved to the cloud any more.");
        _standing = CloudStanding.Overtaken;
        // Whatever the cloud's time says, the next start has to fetch: the other device may have been cut off between its data and their time.
        Preferences.Delete(LAST_DATA_CHANGE_KEY);
        Preferences.Hurry();
    }

    string GetLocalDataTimestamp() => Preferences.GetText(LAST_DATA_CHANGE_KEY, CloudTimestamp.Never);

    string GetCloudDeviceChangeTimestamp() => Preferences.GetText(LAST_CLOUD_DEVICE_CHANGE_KEY, "0");

    static void LogUserDataEvent(string type, string result, params ReadOnlySpan<EventParam> parameters) =>
        Analytics.LogUserDataEvent(type, result, [new EventParam("source", _currentSource), .. parameters]);

    /// <summary>Reports a call to the platform's store that failed. That something was never kept is no failure.</summary>
    protected static void LogNativeResult(string op, string direction, CloudSaveResult result, string? extraInfo)
    {
        if (result == CloudSaveResult.Success || result == CloudSaveResult.UnknownItem && direction == "get")
            return;
        List<EventParam> parameters = [new("op", op), new("dir", direction), new("code", (int)result)];
        if (!string.IsNullOrEmpty(extraInfo))
            parameters.Add(new("info", ConflictTexts.Truncate(extraInfo, 90)));
        LogUserDataEvent("native_fail", result.ToString(), [.. parameters]);
    }

    static void LogUserDataError(UserDataErrorReason reason, string message)
    {
        Log.Error(Tag.CLOUD, $"[{reason}] {message}");
        Analytics.CrashlyticsLog($"[UserDataSync/{reason}] {message}");
        Analytics.LogException(new UserDataSyncException(reason, message));
    }
}
