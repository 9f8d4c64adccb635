using System;
using Tervin.Engine;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData;

// When values are fetched, and who hears of it.
public static partial class RemoteConfigManager
{
    public const string LAST_SUCCESSFUL_FETCH_VERSION = "QZL.LastSuccessfulFetchVersion";

    /// <summary>None until the first fetch has ended, then whether the last one brought usable values.</summary>
    public static bool? FetchStatus => Instance.FetchStatus;

    /// <summary>The program's version when a fetch last succeeded.</summary>
    public static string LastSuccessfulFetchVersion => Preferences.GetText(LAST_SUCCESSFUL_FETCH_VERSION);

    public static string GetServiceLog() =>
        $"fetch status: {FetchStatus}\nlast successful fetch version: {LastSuccessfulFetchVersion}";

    /// <summary>Calls with the outcome of every fetch; at once, and only once, when the first has ended already.</summary>
    public static void AddFetchListener(Action<bool> action)
    {
        if (FetchStatus is { } status)
            action.SafeInvoke(status);
        else
            BaseRemoteConfigManager.OnFetchCompleted += action;
    }

    public static void RemoveFetchListener(Action<bool> action)
    {
        if (FetchStatus == null)
            BaseRemoteConfigManager.OnFetchCompleted -= action;
    }

    /// <summary>Calls after every successful fetch.</summary>
    public static void AddFetchListener(Action action) => BaseRemoteConfigManager.OnFetchSucceeded += action;

    public static void RemoveFetchListener(Action action) => BaseRemoteConfigManager.OnFetchSucceeded -= action;

    /// <summary>Calls a minute after a fetch that was begun because the player left the game.</summary>
    public static void AddPeriodicFetchListener(Action action) => BaseRemoteConfigManager.OnPeriodicFetchSucceeded += action;

    public static void RemovePeriodicFetchListener(Action action) => BaseRemoteConfigManager.OnPeriodicFetchSucceeded -= action;

    internal static void EarlyInit() => Instance.EarlyInit();

    internal static void Init() => Instance.Init();

    internal static void GiveUp() => Instance.GiveUp();

    internal static void Fetch() => Instance.Fetch();
}
