/*
 * Answers NativeData's questions with what the engine can tell (data folder, build, identifier,
 * screen) and with fixed values for the rest. It keeps no state, and a fixed 0 or false here means
 * that nothing was measured.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Quassel.Native;

/// <summary>Knows of the device what the engine knows.</summary>
sealed class NativeDataPlaceholder : BaseNativeData
{
    protected override string GetPersistentDataPath() => DataFolder.Path;

    protected override string GetVersionCode() => App.Build;

    protected override string GetStoreURL() => "market://details?id=" + App.Identifier;

    protected override bool GetIsTablet() => false;

    public override bool GetIsRunningOnMac() => false;

    public override bool GetIsDarkModeOn() => false;

    public override bool GetIsMusicPlaying() => false;

    public override int GetFontSize() => -1;

    public override int GetDisplaySize() => -1;

    /// <summary>
    /// The answer comes before this method returns, so a caller must have its own state ready
    /// before it asks. A null callback is skipped.
    /// </summary>
    public override void GetIsUpdateAvailableAsync(Action<bool>? callback) => callback?.Invoke(false);

    public override Rect GetSafeArea() => Screen.SafeArea;

    public override Vector2Int GetScreenSize() => Screen.Pixels;

    public override float GetPlayerPrefsFileSize() => 0;

    public override float GetAllPlayerPrefsFileSize() => 0;

    public override int GetPlayerPrefsCount() => 0;

    public override float GetAppSize() => 0;

    public override float GetDataSize() => 0;

    public override float GetCacheSize() => 0;

    public override float GetSubstitutePlayerPrefsFileSize() => 0;

    public override int GetSubstitutePlayerPrefsCount() => 0;

    public override int GetSoundLevel() => 0;

    public override bool GetIsMuted() => false;

    public override void InitMuteCheck()
    {
    }

    public override string GetTCString() => "";

    /// <summary>
    /// Null says that no link or message opened the program; FirebasePushNotificationManager tests
    /// for it on resume and then tells its listeners nothing.
    /// </summary>
    public override Dictionary<string, string>? GetIntentData() => null;
}
