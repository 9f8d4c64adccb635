/*
 * Splits the time of use into online and offline totals and stores them in the preferences. Time
 * runs from _lastUpdateTime and is booked by UpdateTimes when the connection changes or the player
 * leaves. The getters add the stretch not yet booked to the total of the present state, without
 * storing it.
 */
using Tervin.Engine;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Core;

/// <summary>Adds up how long the program was used with and without the internet, over all runs.</summary>
public static class ConnectionTracker
{
    const string TOTAL_ONLINE_TIME_KEY = "QZL.TotalOnlineTime";
    const string TOTAL_OFFLINE_TIME_KEY = "QZL.TotalOfflineTime";

    static float _totalOnlineTime;
    static float _totalOfflineTime;
    static float _lastUpdateTime;

    static float Now => (float)Clock.RealTime;

    /// <summary>The share of the time without internet, from 0 to 1; not a number before any time has passed.</summary>
    public static float GetOfflineRatio() => GetOfflineTime() / (GetOnlineTime() + GetOfflineTime());

    public static float GetOnlineTime() => _totalOnlineTime + (ConnectionListener.Reachable ? Now - _lastUpdateTime : 0);

    public static float GetOfflineTime() => _totalOfflineTime + (ConnectionListener.Reachable ? 0 : Now - _lastUpdateTime);

    internal static void Init()
    {
        _totalOnlineTime = Preferences.GetFloat(TOTAL_ONLINE_TIME_KEY);
        _totalOfflineTime = Preferences.GetFloat(TOTAL_OFFLINE_TIME_KEY);
        _lastUpdateTime = Now;
        AppPauseTracker.AddPersistentPauseStateChangedListener(OnPauseStateChanged);
        ConnectionListener.AddPersistentListener(OnConnectionChanged);
    }

    // Time away counts nowhere; time behind an ad or a purchase goes on counting.
    static void OnPauseStateChanged(bool paused)
    {
        // Books the time up to the player's leaving. On return only the starting point moves, so
        // the absence is dropped: leaving at 100 and returning at 400 adds nothing for those 300
        // seconds.
        if (paused && AppPauseTracker.PauseReason == PauseReason.Unknown)
            UpdateTimes(ConnectionListener.Reachable);
        else if (!paused && AppPauseTracker.PreviousPauseReason == PauseReason.Unknown)
            _lastUpdateTime = Now;
    }

    static void OnConnectionChanged(bool reachable)
    {
        // The time up to the leaving is already booked, and the return sets a new starting point.
        if (AppPauseTracker.IsPausedByUser)
            return;
        // The stretch that ends now was spent in the opposite state: on coming online, the time
        // since the last booking was offline.
        UpdateTimes(!reachable);
        Analytics.SetCustomKey("network_connection", reachable ? "connected" : "not connected");
    }

    static void UpdateTimes(bool reachable)
    {
        var delta = Now - _lastUpdateTime;
        // Moved along with each booking, or the same stretch would be counted twice.
        _lastUpdateTime = Now;
        if (reachable)
        {
            ConsoleLog.Write($"ConnectionTracker: Online time increased by {delta} seconds.");
            _totalOnlineTime += delta;
            Preferences.Set(TOTAL_ONLINE_TIME_KEY, _totalOnlineTime);
        }
        else
        {
            ConsoleLog.Write($"ConnectionTracker: Offline time increased by {delta} seconds.");
            _totalOfflineTime += delta;
            Preferences.Set(TOTAL_OFFLINE_TIME_KEY, _totalOfflineTime);
        }
    }
}
