using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>
/// The program's clock. Once the network has told the time it counts on from there by itself, so that setting the device's clock
/// gains a player nothing.
/// </summary>
public static class DateTimeAPI
{
    const string TIME_TRAVEL_KEY = "QZL.TimeTravel";
    const int TIMEOUT = 10000;
    const int ShortestTimeout = 1000;
    const float ConfirmInterval = 300;
    const float RestAfterFailure = 4;

    static DateTimeData _sessionDateTime;

    static DateTimeAPI() => App.Ended += static () =>
    {
        _sessionDateTime = default;
        IsRequesting = false;
        Servers = null;
        Trusted = null;
    };

    /// <summary>The time comes from the network from now on: what had to wait for it can go on.</summary>
    public static event Action? Trusted;

    public static DateTime UtcNow => IsServerBased ? _sessionDateTime.CurrentUTCTime : Clock.UtcNow + TimeTravelled;

    public static DateTime Now => IsServerBased ? _sessionDateTime.CurrentTime : Clock.Now + TimeTravelled;

    public static DateTime Today => Now.Date;

    /// <summary>Whether the time comes from the network; what must not trust the device's clock waits for it.</summary>
    public static bool IsServerBased => _sessionDateTime.IsServerBased;

    /// <summary>
    /// Whether the network itself has told the time. Without one the computer's own clock counts, which may be set wrong: nothing that
    /// cannot be undone is decided by it.
    /// </summary>
    public static bool IsConfirmed => _sessionDateTime.IsConfirmed;

    public static bool IsRequesting { get; private set; }

    public static TimeSpan TimeTravelled => _sessionDateTime.TimeTravel;

    /// <summary>Takes the place of the servers of the settings.</summary>
    internal static IReadOnlyList<ITimeServer>? Servers { get; set; }

    internal static void Init()
    {
        var stored = Preferences.GetText(TIME_TRAVEL_KEY, "0");
        if (double.TryParse(stored, CultureInfo.InvariantCulture, out var milliseconds))
            _sessionDateTime = _sessionDateTime with { TimeTravel = TimeSpan.FromMilliseconds(milliseconds) };
        PeriodicUpdater.AddPeriodicUpdateListener(Confirm, ConfirmInterval, updateOnPause: true, PauseReason.All);
        if (DeveloperData.Instance.DateTimeAPIAutoRequest && !IsRequesting)
            CoroutineManager.Invoke(Request());
    }

    /// <summary>Moves the program's clock, for testers; the move is kept.</summary>
    public static void TimeTravel(TimeSpan span)
    {
        _sessionDateTime = _sessionDateTime with { TimeTravel = TimeTravelled + span };
        Preferences.Set(TIME_TRAVEL_KEY, TimeTravelled.TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Asks for the network's time. The callback comes when that has ended, or when the seconds have passed.</summary>
    public static void RequestDateTimeInfoAsync(Action? callback, int timeout)
    {
        if (!IsRequesting)
        {
            if (IsServerBased)
            {
                callback.SafeInvoke();
                return;
            }
            CoroutineManager.Invoke(Request());
        }
        if (callback != null)
            CoroutineManager.Invoke(InvokeCallback(callback, timeout));
    }

    static IEnumerator InvokeCallback(Action callback, int timeout)
    {
        for (var elapsed = 0f; elapsed < timeout && IsRequesting; elapsed += Clock.RealDelta)
            yield return null;
        callback.SafeInvoke();
    }

    static IEnumerator Request()
    {
        IsRequesting = true;
        while (!ConnectionListener.Reachable)
            yield return null;

        var hosts = DeveloperData.Instance.NetworkTimeServers;
        IReadOnlyList<ITimeServer> servers = Servers ?? [.. hosts.Select(host => new NetworkTimeServer(host)), new LocalTimeServer()];
        // This computer's clock is asked once: after that it may have been set.
        if (IsServerBased)
            servers = [.. servers.Where(server => server is not LocalTimeServer)];
        var errors = new List<string>();
        var query = NetworkTime.AskAsync(servers, Math.Max(TIMEOUT / Math.Max(servers.Count, 1), ShortestTimeout), errors);
        while (!query.IsCompleted)
            yield return null;

        var wasTrusted = IsServerBased;
        if (query.Result is var (time, uptime, source))
        {
            _sessionDateTime = new DateTimeData(time, uptime, isServerBased: true, isConfirmed: source is not LocalTimeServer, TimeTravelled);
            // Asked first: writing the first date of a run in the player's language takes several milliseconds.
            if (Log.CompareLevel(LogLevel.Info))
                Log.Info(Tag.CLOUD, "Server time (UTC) fetched successfully: " + time);
            if (!wasTrusted)
                Trusted.SafeInvoke();
        }
        else if (Log.CompareLevel(LogLevel.Warning))
        {
            Log.Any(Tag.CLOUD, "Failed to get server time\n" + string.Join('\n', errors));
        }
        // Some callers ask again as soon as they hear of a failure.
        if (!IsServerBased)
            yield return Wait.RealSeconds(RestAfterFailure);
        IsRequesting = false;
    }

    // A player may come online later.
    static void Confirm(float elapsed)
    {
        if (IsServerBased && !IsConfirmed && !IsRequesting)
            CoroutineManager.Invoke(Request());
    }
}
