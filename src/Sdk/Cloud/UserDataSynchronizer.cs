using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Keeps the player's progress in the cloud as well.</summary>
public static class UserDataSynchronizer
{
    static BaseUserDataSynchronizer? _Instance;
    static Action<Dictionary<string, object>?, CloudFetchStatus>? OnUserDataSet;
    static Action<Dictionary<string, object>?, CloudFetchStatus>? OnUserDataSetPersistent;
    static Action? OnNewDataVersionDetected;
    static Action? OnNewDataVersionDetectedPersistent;

    static UserDataSynchronizer() => App.Ended += static () =>
    {
        _Instance = null;
        OnUserDataSet = OnUserDataSetPersistent = null;
        OnNewDataVersionDetected = OnNewDataVersionDetectedPersistent = null;
    };

    public static bool IsActive => Instance.IsActive;

    /// <summary>When the cloud last had the same data as this device; 1970 when it never had.</summary>
    public static DateTime LastSaveDate => _Instance?.GetLastSaveDate() ?? DateTime.MinValue;

    /// <summary>Where the platform's store keeps this game's copy.</summary>
    public static string DataKey => App.Identifier + ".cloudData";

    /// <summary>How the SDK's own keys of two devices become one.</summary>
    public static IEnumerable<KeyComparisonInfo> OwnRules => BaseUserDataSynchronizer.GetQuasselCombinationRules().Values;

    static BaseUserDataSynchronizer Instance => _Instance ??= ReflectionHelper.GetServiceInstance<BaseUserDataSynchronizer>();

    internal static void Init()
    {
        Scenes.Unloaded += static _ => OnUserDataSet = null;
        Initializer.AddLoaderHoldCompletedListener(LockUserData);
        Instance.CheckRequirementsAndInit();
    }

    /// <summary>Whether an answer of the cloud is being waited for.</summary>
    public static bool IsRequesting() => Instance.IsRequesting;

    /// <summary>Whether another device has saved something that this run began without: from now on nothing of it reaches the others.</summary>
    public static bool IsOvertaken => _Instance?.IsOvertaken == true;

    /// <summary>Whether a newer version of the game has saved: this run leaves that alone, and goes on by itself.</summary>
    public static bool IsOutdated => _Instance?.NewDataVersionDetected == true;

    /// <summary>To be called by whoever notices before the next copy is sent that another device has saved.</summary>
    public static void BeOvertaken() => Instance.BeOvertaken();

    /// <summary>Whether a copy is on its way to the cloud.</summary>
    public static bool IsSaving => Instance.IsSaving;

    internal static DateTime GetLastSaveDate() => Instance.GetLastSaveDate();

    /// <summary>Hears the fetched values, or none with the reason, each time a fetch has ended, until the scene changes.</summary>
    public static void AddChangeListener(Action<Dictionary<string, object>?, CloudFetchStatus> listener) => OnUserDataSet += listener;

    public static void RemoveChangeListener(Action<Dictionary<string, object>?, CloudFetchStatus> listener) => OnUserDataSet -= listener;

    /// <summary>Hears the same as long as the program runs.</summary>
    public static void AddPersistentChangeListener(Action<Dictionary<string, object>?, CloudFetchStatus> listener) => OnUserDataSetPersistent += listener;

    public static void RemovePersistentChangeListener(Action<Dictionary<string, object>?, CloudFetchStatus> listener) =>
        OnUserDataSetPersistent -= listener;

    /// <summary>Hears when the cloud's data come from a newer version of the game; at once when that is known.</summary>
    public static void AddNewDataVersionDetectedListener(Action listener) => Add(ref OnNewDataVersionDetected, listener);

    public static void RemoveNewDataVersionDetectedListener(Action listener) => OnNewDataVersionDetected -= listener;

    public static void AddPersistentNewDataVersionDetectedListener(Action listener) => Add(ref OnNewDataVersionDetectedPersistent, listener);

    public static void RemovePersistentNewDataVersionDetectedListener(Action listener) => OnNewDataVersionDetectedPersistent -= listener;

    /// <summary>Asks a cloud that was out of reach when the game began once more, so that this run can save there.</summary>
    public static void AskAgain() => Instance.AskAgain();

    /// <summary>Sends what has changed since the cloud's copy, when it is time for that or at once when forced.</summary>
    public static void SyncUserData(bool forced) => Instance.SyncUserData(forced);

    public static void FetchUserData(Action<CloudFetchStatus> callback) => Instance.FetchUserData(callback);

    /// <summary>Deletes the cloud's copy and tells whether it is gone; without one it is at once.</summary>
    public static void DeleteUserData(Action<bool> onDone) => Instance.DeleteUserData(onDone);

    /// <summary>From now on nothing that is fetched changes the data here.</summary>
    public static void LockUserData() => Instance.LockUserData();

    /// <summary>Reads a text of its own from the platform's store.</summary>
    public static void FetchSpecificCloudData(string key, Action<string> onSuccess, Action onEmpty, Action onFail) =>
        Instance.FetchSpecificCloudData(key, onSuccess, onEmpty, onFail);

    public static void DeleteSpecificCloudData(string key, Action onSuccess, Action onFail) => Instance.DeleteSpecificCloudData(key, onSuccess, onFail);

    internal static void TellChange(Dictionary<string, object>? values, CloudFetchStatus status)
    {
        OnUserDataSet.SafeInvoke(values, status);
        OnUserDataSetPersistent.SafeInvoke(values, status);
    }

    internal static void TellNewDataVersion()
    {
        OnNewDataVersionDetected.SafeInvoke();
        OnNewDataVersionDetectedPersistent.SafeInvoke();
    }

    static void Add(ref Action? listeners, Action listener)
    {
        listeners += listener;
        if (_Instance?.NewDataVersionDetected == true)
            listener.SafeInvoke();
    }
}
