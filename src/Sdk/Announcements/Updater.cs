/*
 * Compares the running version with the one stored last, tells listeners about a change, and
 * otherwise opens the update popup that the remote config demands. Init makes sure a stored
 * version exists, checks at once, and has CheckUpdate run again on fetches. StartUpdateImmediate
 * and StartUpdateFlexible both end in OpenPopup, which keeps to one popup at a time.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Notices that the program has been updated, and asks players for the next version when the makers want it.</summary>
public static class Updater
{
    const string VERSION_KEY = "QZL.Version.Last";
    const string OldVersionKey = "GameVersion";

    static SceneObject? _updatePopup;
    static Action? _updateCompleted;

    static Updater() => App.Ended += static () =>
    {
        _updatePopup = null;
        _updateCompleted = null;
        IsFirstLaunchAfterUpdate = false;
    };

    enum UpdateType
    {
        Immediate = 0,
        Flexible = 1,
    }

    public static bool IsFirstLaunchAfterUpdate { get; private set; }

    /// <summary>Hears of the first start of another version.</summary>
    public static void AddUpdateListener(Action action) => _updateCompleted += action;

    public static void RemoveUpdateListener(Action action) => _updateCompleted -= action;

    public static void StartUpdateImmediate() => Start(UpdateType.Immediate);

    /// <summary>
    /// Without a CustomUpdatePrefab this opens nothing, since the built-in popup serves only the
    /// immediate type.
    /// </summary>
    public static void StartUpdateFlexible() => Start(UpdateType.Flexible);

    public static void OpenStore() => Computer.OpenUrl(NativeData.StoreURL);

    internal static void Init()
    {
        // A new install has neither key and stores the running version, so it does not pass for an
        // update. Whoever has only the older key keeps its value, and a difference is noticed.
        if (!Preferences.Has(VERSION_KEY))
            Preferences.Set(VERSION_KEY, Preferences.GetText(OldVersionKey, App.Version));
        CheckUpdate();
        RemoteConfigManager.AddFetchListener(CheckUpdate);
        // Read once here: a value that comes with a later fetch does not add the listener before
        // the next Init.
        if (RemoteConfigManager.GetBoolValue("QZL_last_level_update", false))
            UserData.AddLastLevelReachedListener(AskForUpdate);
    }

    static void CheckUpdate()
    {
        // What an older version was told says nothing about this one.
        if (RemoteConfigManager.LastSuccessfulFetchVersion != App.Version)
            return;
        // Because of the check above, this stays false after an update until a fetch by the new
        // version has succeeded.
        IsFirstLaunchAfterUpdate = Preferences.GetText(VERSION_KEY) != App.Version;
        if (IsFirstLaunchAfterUpdate)
        {
            // Stored before the listeners run, so that a later check does not announce the same
            // version again. The return below spares the player an update popup in this check.
            Preferences.Set(VERSION_KEY, App.Version);
            _updateCompleted.SafeInvoke();
            return;
        }
        switch (RemoteConfigManager.GetIntValue(RC.QZL_force_update, 0))
        {
            case 2: StartUpdateImmediate(); break;
            case 1: StartUpdateFlexible(); break;
        }
    }

    static void AskForUpdate() => NativeData.GetIsUpdateAvailableAsync(static isAvailable =>
    {
        if (isAvailable)
            StartUpdateImmediate();
    });

    static void Start(UpdateType type)
    {
        OpenPopup(type);
        Log.Info(Tag.UPDATE, type + " update started");
    }

    /// <summary>There is no way past it but the store: without a page there it must not come.</summary>
    static void OpenPopup(UpdateType type)
    {
        var template = DeveloperData.Instance.CustomUpdatePrefab ?? (type == UpdateType.Immediate ? ResourceData.Instance.ForceUpdateImmediate : null);
        // Start writes its log line even when one of these conditions keeps the popup away.
        if (_updatePopup.Exists() || template == null || !NativeData.StoreURL.StartsWith("http", StringComparison.Ordinal))
            return;
        _updatePopup = UIElements.Open(template, template.Name);
    }
}
