using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

/// <summary>
/// The hidden administration mode. A device is in it while the code it was unlocked with is still the current one;
/// development builds always are.
/// </summary>
public static partial class SuperUser
{
    const string PD_DOMAIN = "QZLPD.SuperUser";
    const string ADMIN_KEY = "QZL_admin_key";
    const string CODE = "Code";
    const string FULLY_BLOCKED = "FullyBlocked";
    const string VERBOSE_MODE = "VerboseMode";

    /// <summary>In place of a code it closes the mode to everybody.</summary>
    const string Lockdown = "lockdown";

    static string? _targetCode;
    static Routine? _gesture;
    static Action? _onAdminActivated;

    static SuperUser() => App.Ended += static () =>
    {
        _targetCode = null;
        _gesture = null;
        _onAdminActivated = null;
        ResetStats();
    };

    public static bool IsActive() => Initializer.IsDebug || IsUnlocked();

    public static bool VerboseModeActive() =>
        PersistentData.Get(VERBOSE_MODE, false, PD_DOMAIN) || App.Name.Contains("Quassel", StringComparison.Ordinal);

    /// <summary>Hears when the mode is switched on while the program runs.</summary>
    public static void AddAdminActivatedListener(Action listener) => _onAdminActivated += listener;

    public static void RemoveAdminActivatedListener(Action listener) => _onAdminActivated -= listener;

    public static void CloseAdminPanel() => UIElements.HideAdminPanel();

    internal static void Init()
    {
        _targetCode = RemoteConfigManager.GetStringValue(ADMIN_KEY, null);
        if (IsActive())
        {
            RemoteConfigManager.AddFetchListener(FollowCode);
            ConfigureAdminComponents();
            return;
        }
        ListenForTaps();
        RemoteConfigManager.AddFetchListener(ListenForTaps);
    }

    internal static void Activate()
    {
        if (string.IsNullOrEmpty(_targetCode) || IsActive() || PersistentData.Get(FULLY_BLOCKED, false, PD_DOMAIN))
            return;
        PersistentData.Set(CODE, _targetCode, PD_DOMAIN);
        ConfigureAdminComponents();
        _onAdminActivated?.Invoke();
    }

    /// <summary>Locks the device out for good.</summary>
    internal static void Deactivate()
    {
        Leave();
        PersistentData.Set(FULLY_BLOCKED, "true", PD_DOMAIN);
        SetForcedMediation("");
        SetModifiedRemoteConfigString("");
    }

    /// <summary>Ends the mode; the code opens it again, with everything that was replaced.</summary>
    internal static void Leave()
    {
        UIElements.HideAdminTool();
        PersistentData.Delete(CODE, PD_DOMAIN);
        SetLogLevel(LogLevel.Suppress);
    }

    // Without a stored code nobody has unlocked the device, whatever the current code is.
    static bool IsUnlocked() =>
        !string.IsNullOrEmpty(_targetCode) && PersistentData.Get<string>(CODE, domain: PD_DOMAIN) == _targetCode;

    static void FollowCode()
    {
        var code = RemoteConfigManager.GetStringValue(ADMIN_KEY, null);
        if (code == _targetCode)
            return;
        if (IsUnlocked())
        {
            Deactivate();
            if (code != Lockdown)
                PersistentData.Delete(FULLY_BLOCKED, PD_DOMAIN);
        }
        _targetCode = code;
        ListenForTaps();
    }

    static void ListenForTaps()
    {
        _gesture?.Stop();
        _gesture = string.IsNullOrEmpty(_targetCode) || _targetCode == Lockdown
            ? null
            : CoroutineManager.Invoke(AdminGesture.Follow(_targetCode, Activate, static () => SetLogLevel(LogLevel.Verbose)));
    }

    static void ConfigureAdminComponents()
    {
        RemoteConfigPanel.ParseCustomRemoteConfigParams();
        Log.SetLogRate(VerboseModeActive() ? LogLevel.Verbose : LogLevel.Info);
        DebugConsole.Start();
        UIElements.ShowAdminTool(GetScreenshotActive());
        // Without the code: whoever reads the reports need not be able to unlock a device.
        Analytics.LogEvent("admin_activated");
    }

    static void SetLogLevel(LogLevel level)
    {
        if (level == LogLevel.Verbose)
        {
            Log.SetLogRate(level);
            PersistentData.Set(VERBOSE_MODE, true, PD_DOMAIN);
            Log.Verbose(Tag.ADMIN, "Verbose mode activated");
            return;
        }
        PersistentData.Delete(VERBOSE_MODE, PD_DOMAIN);
        Log.SetLogRate(IsActive() ? LogLevel.Info : LogLevel.Suppress);
    }
}
