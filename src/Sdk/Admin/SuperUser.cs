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

    static string? _targetCode;
    static Action? _onAdminActivated;

    static SuperUser() => App.Ended += static () =>
    {
        _targetCode = null;
        _onAdminActivated = null;
        ResetStats();
    };

    public static bool IsActive() => Initializer.IsDebug || IsUnlocked();

    public static bool VerboseModeActive() =>
        PersistentData.Get(VERBOSE_MODE, false, PD_DOMAIN) || App.Name.Contains("Quassel", StringComparison.Ordinal);

    /// <summary>Hears when the mode is switched on while the program runs.</summary>
    public static void AddAdminActivatedListener(Action listener) => _onAdminActivated += listener;

    public static void RemoveAdminActivatedListener(Action listener) => _onAdminActivated -= listener;

    internal static void Init()
    {
        _targetCode = RemoteConfigManager.GetStringValue(ADMIN_KEY, null);
        if (!IsActive())
            return;
        RemoteConfigManager.AddFetchListener(FollowCode);
        Configure();
    }

    internal static void Activate()
    {
        if (string.IsNullOrEmpty(_targetCode) || IsActive() || PersistentData.Get(FULLY_BLOCKED, false, PD_DOMAIN))
            return;
        PersistentData.Set(CODE, _targetCode, PD_DOMAIN);
        Configure();
        _onAdminActivated?.Invoke();
    }

    /// <summary>Locks the device out for good.</summary>
    internal static void Deactivate()
    {
        PersistentData.Delete(CODE, PD_DOMAIN);
        PersistentData.Set(FULLY_BLOCKED, "true", PD_DOMAIN);
        SetForcedMediation("");
        SetModifiedRemoteConfigString("");
        PersistentData.Delete(VERBOSE_MODE, PD_DOMAIN);
        Log.SetLogRate(IsActive() ? LogLevel.Info : LogLevel.Suppress);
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
            if (code != "lockdown")
                PersistentData.Delete(FULLY_BLOCKED, PD_DOMAIN);
        }
        _targetCode = code;
    }

    static void Configure()
    {
        RemoteConfigPanel.ParseCustomRemoteConfigParams();
        Log.SetLogRate(VerboseModeActive() ? LogLevel.Verbose : LogLevel.Info);
    }
}
