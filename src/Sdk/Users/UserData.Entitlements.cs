using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData;

// Playing without ads, and "pro", which includes it. Both can be had for good or for some days.
public static partial class UserData
{
    const string NO_ADS_KEY = "QZL.NoAds";
    const string TEMP_NO_ADS_KEY = "QZL.TempNoAds";
    const string TEMP_NO_ADS_PENDING_KEY = "QZL.TempNoAds.Pending";
    const string PRO_KEY = "QZL.Pro";
    const string TEMP_PRO_KEY = "QZL.TmpPro";
    const string TEMP_PRO_PENDING_KEY = "QZL.TmpPro.Pending";
    const char TEMP_NO_ADS_DELIMITER = '|';

    // A plain 1 in the stored values would be too easy a guess.
    const int NoAdsMarker = 1846203957;
    const int ProMarker = 1290475318;

    /// <summary>Seconds by which the check comes late, so that the time is surely over.</summary>
    const float ExpiryMargin = 10;

    /// <summary>Seconds between two looks at a time that seems over while the network has not confirmed it.</summary>
    const float UnsureInterval = 60;

    /// <summary>What is over by this computer's clock alone. It comes back when the clock was wrong.</summary>
    static readonly HashSet<string> OverForNow = [];

    static readonly PendingGrants<PendingNoAdsGrant> PendingNoAds = new(TEMP_NO_ADS_PENDING_KEY, "no-ads");
    static readonly PendingGrants<PendingProGrant> PendingPro = new(TEMP_PRO_PENDING_KEY, "pro");

    static Routine? _TempNoAdsCoroutine;
    static Routine? _TempProCoroutine;
    static Action<bool>? _ProStatusChanged;
    static Action<bool>? _NoAdStatusChanged;
    static Action<bool>? _NoAdPermanentStatusChanged;

    /// <summary>Whether the player sees no ads, for whatever reason.</summary>
    public static bool HasNoAds() =>
        SuperUser.HasForcedAdsStatus() ? !SuperUser.GetForcedAds() : HasTempNoAds() || HasPermanentNoAds() || HasPro();

    public static bool HasPermanentNoAds() => Preferences.GetInt(NO_ADS_KEY) == NoAdsMarker;

    public static bool HasTempNoAds() => IsRunning(TEMP_NO_ADS_KEY);

    public static NoAdsReason GetTempNoAdsReason() => ReadTempNoAds().Reason;

    public static bool HasPro() => IsRunning(TEMP_PRO_KEY) || Preferences.GetInt(PRO_KEY) == ProMarker;

    public static void SetNoAds() => SetPermanentNoAds(true, "Status changed: No Ads status set");

    public static void RevokeNoAds() => SetPermanentNoAds(false, "Status changed: No Ads status removed");

    public static void SetPro() => SetPermanentPro(true, "Status changed: Pro status set");

    public static void RevokePro() => SetPermanentPro(false, "Status changed: Pro status removed");

    /// <summary>Grants days without ads. Before the network has told the time they wait, so that no wrong clock can stretch them.</summary>
    public static void SetTempNoAds(float days, NoAdsReason reason = NoAdsReason.Default)
    {
        if (DateTimeAPI.IsServerBased)
        {
            ApplyTempNoAds(days, reason);
            return;
        }
        var now = InvariantDate.Write(DateTimeAPI.UtcNow);
        PendingNoAds.Add(new PendingNoAdsGrant { days = days, reason = (int)reason, queuedAtUtc = now });
        Log.Info(Tag.ADS, $"Temp no-ads grant queued (server time pending): {days}d, reason={reason}");
        DateTimeAPI.RequestDateTimeInfoAsync(DrainPendingNoAdsGrants, NoLimit);
    }

    /// <summary>Grants days of pro, which wait for the network's time in the same way.</summary>
    public static void SetTempPro(float days)
    {
        if (DateTimeAPI.IsServerBased)
        {
            ApplyTempPro(days);
            return;
        }
        PendingPro.Add(new PendingProGrant { days = days, queuedAtUtc = InvariantDate.Write(DateTimeAPI.UtcNow) });
        Log.Info(Tag.ADS, $"Temp pro grant queued (server time pending): {days}d");
        DateTimeAPI.RequestDateTimeInfoAsync(DrainPendingProGrants, NoLimit);
    }

    public static void RevokeTempNoAds()
    {
        if (Preferences.GetText(TEMP_NO_ADS_KEY) == "")
            return;
        Change(static () => Preferences.Set(TEMP_NO_ADS_KEY, ""));
        Log.Info(Tag.ADS, "Status changed: Temp No Ads status removed");
    }

    public static void RevokeTempPro()
    {
        if (Preferences.GetText(TEMP_PRO_KEY) != "")
            Change(static () => Preferences.Set(TEMP_PRO_KEY, ""));
    }

    public static void AddNoAdsStatusListener(Action<bool> action) => _NoAdStatusChanged += action;

    public static void RemoveNoAdsStatusListener(Action<bool> action) => _NoAdStatusChanged -= action;

    public static void AddNoAdsPermanentStatusListener(Action<bool> action) => _NoAdPermanentStatusChanged += action;

    public static void RemoveNoAdsPermanentStatusListener(Action<bool> action) => _NoAdPermanentStatusChanged -= action;

    public static void AddProStatusListener(Action<bool> action) => _ProStatusChanged += action;

    public static void RemoveProStatusListener(Action<bool> action) => _ProStatusChanged -= action;

    static void SetPermanentNoAds(bool isOn, string message)
    {
        var wasOn = HasPermanentNoAds();
        if (Change(() => Preferences.Set(NO_ADS_KEY, isOn ? NoAdsMarker : 0)))
            Log.Info(Tag.ADS, message);
        if (wasOn != isOn)
            _NoAdPermanentStatusChanged.SafeInvoke(isOn);
    }

    static void SetPermanentPro(bool isOn, string message)
    {
        var hadPro = HasPro();
        Change(() => Preferences.Set(PRO_KEY, isOn ? ProMarker : 0));
        if (HasPro() != hadPro)
            Log.Info(Tag.ADS, message);
    }

    static void ApplyTempNoAds(float days, NoAdsReason reason)
    {
        if (Extend(ReadTempNoAds().End, days) is not { } end)
            return;
        Change(() =>
        {
            Preferences.Set(TEMP_NO_ADS_KEY, $"{InvariantDate.Write(end)}{TEMP_NO_ADS_DELIMITER}{(int)reason}");
            CheckRemainingNoAds();
        });
        Analytics.LogEvent("temp_no_ads_granted", [new EventParam("days", days), new EventParam("reason", reason.ToString())]);
        Log.Info(Tag.ADS, $"Temporary no ads status has been granted (reason: {reason}). Remaining time: {end - DateTimeAPI.UtcNow}");
    }

    static void ApplyTempPro(float days)
    {
        if (Extend(ReadTempPro(), days) is not { } end)
            return;
        var hadPro = HasPro();
        Change(() =>
        {
            Preferences.Set(TEMP_PRO_KEY, InvariantDate.Write(end));
            CheckRemainingPro();
        });
        if (!hadPro)
            Log.Info(Tag.ADS, "Status changed: Pro status set");
        Log.Info(Tag.ADS, $"Temporary pro status has been granted. Remaining time: {end - DateTimeAPI.UtcNow}");
    }

    /// <summary>The end of a period that begins when the present one ends, or now; none when it would lie in the past.</summary>
    static DateTime? Extend(DateTime end, float days)
    {
        var now = DateTimeAPI.UtcNow;
        var extended = (end > now ? end : now).AddDays(days);
        if (extended >= now)
            return extended;
        Log.Error(Tag.ADS, "End date is in the past. Revoke instead.");
        return null;
    }

    static void CheckRemainingNoAds() =>
        CheckRemaining(TEMP_NO_ADS_KEY, ReadTempNoAds().End, "no ads", CheckRemainingNoAds, RevokeTempNoAds, ref _TempNoAdsCoroutine);

    static void CheckRemainingPro() =>
        CheckRemaining(TEMP_PRO_KEY, ReadTempPro(), "pro", CheckRemainingPro, RevokeTempPro, ref _TempProCoroutine);

    static void CheckRemaining(string key, DateTime end, string name, Action check, Action revoke, ref Routine? nextCheck)
    {
        if (Preferences.GetText(key) == "")
            return;
        CoroutineManager.Stop(nextCheck);
        var remaining = end - DateTimeAPI.UtcNow;
        if (remaining >= TimeSpan.Zero)
        {
            Log.Info(Tag.ADS, $"Temporary {name} status remaining time: {remaining}");
            nextCheck = CoroutineManager.InvokeAfterSecondsRealtime(check, (float)remaining.TotalSeconds + ExpiryMargin);
            Change(() => OverForNow.Remove(key));
            return;
        }
        if (DateTimeAPI.IsConfirmed)
        {
            Log.Info(Tag.ADS, $"Temporary {name} status expired");
            revoke();
            return;
        }
        // This computer's clock may be ahead. What was paid for is not deleted on its word.
        nextCheck = CoroutineManager.InvokeAfterSecondsRealtime(check, UnsureInterval);
        if (DateTimeAPI.IsServerBased)
            Change(() => OverForNow.Add(key));
    }

    /// <summary>Whether a time that was granted is running.</summary>
    static bool IsRunning(string key) => Preferences.GetText(key) != "" && !OverForNow.Contains(key);

    static void DrainPendingNoAdsGrants() => PendingNoAds.Drain(static (grant, days) => ApplyTempNoAds(days, grant.Reason));

    static void DrainPendingProGrants() => PendingPro.Drain(static (_, days) => ApplyTempPro(days));

    // What cannot be read counts as over long ago.
    static (DateTime End, NoAdsReason Reason) ReadTempNoAds()
    {
        var parts = Preferences.GetText(TEMP_NO_ADS_KEY).Split(TEMP_NO_ADS_DELIMITER, 2);
        if (!InvariantDate.TryRead(parts[0], out var end))
            return (DateTime.MinValue, NoAdsReason.Default);
        var isKnown = int.TryParse(parts[^1], CultureInfo.InvariantCulture, out var reason) && Enum.IsDefined((NoAdsReason)reason);
        return (end, isKnown ? (NoAdsReason)reason : NoAdsReason.Default);
    }

    static DateTime ReadTempPro() => InvariantDate.TryRead(Preferences.GetText(TEMP_PRO_KEY), out var end) ? end : DateTime.MinValue;

    /// <summary>Makes a change and tells the listeners what it meant for the player. Returns whether ads have come or gone.</summary>
    static bool Change(Action change)
    {
        var (hadPro, hadNoAds) = (HasPro(), HasNoAds());
        change();
        var (hasPro, hasNoAds) = (HasPro(), HasNoAds());
        if (hasPro != hadPro)
            _ProStatusChanged.SafeInvoke(hasPro);
        if (hasNoAds != hadNoAds)
            _NoAdStatusChanged.SafeInvoke(hasNoAds);
        return hasNoAds != hadNoAds;
    }

    static void ResetEntitlements()
    {
        _TempNoAdsCoroutine = _TempProCoroutine = null;
        OverForNow.Clear();
        _ProStatusChanged = _NoAdStatusChanged = _NoAdPermanentStatusChanged = null;
    }
}
