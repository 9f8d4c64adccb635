using System;
using System.Collections.Generic;

namespace Tervin.Quassel.Tools;

/// <summary>Keeps the player's progress in the cloud as well.</summary>
public static class UserDataSynchronizer
{
    public static bool IsActive => false;

    internal static void Init()
    {
    }

    /// <summary>Whether an answer of the cloud is being waited for.</summary>
    public static bool IsRequesting() => false;

    /// <summary>When the cloud's copy was last written; 1970 when it never was.</summary>
    internal static DateTime GetLastSaveDate() => DateTime.UnixEpoch;

    /// <summary>Sends what has changed since the cloud's copy, when it is time for that or at once when forced.</summary>
    public static void SyncUserData(bool forced)
    {
    }

    /// <summary>Deletes the cloud's copy and tells whether it is gone; without one it is at once.</summary>
    public static void DeleteUserData(Action<bool> onDone) => onDone(true);

    /// <summary>Hears the fetched values, or none with the reason, each time a fetch has ended.</summary>
    public static void AddPersistentChangeListener(Action<Dictionary<string, object>?, CloudFetchStatus> action)
    {
    }
}
