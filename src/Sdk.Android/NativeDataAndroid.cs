/*
 * Answers questions about the phone, its display, its sound, the installing store and the
 * program's stored data, largely by calling Java through NativeBridgeAndroid. The update check
 * alone answers later, through a listener that passes its task to the main thread; the others
 * return their result directly. Several probes catch failures and give a neutral value instead:
 * false, zero, an empty string or the full screen. IsTabletSized and StoreOf work on plain values,
 * so their rules can be tested without a phone.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform.Android;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Native;

/// <summary>Asks a phone about itself.</summary>
sealed class NativeDataAndroid : BaseNativeData
{
    const string FileManager = "com.quassel.nativefilemanager.NativeFileManager";
    const string UpdateCheckFailed = "Error checking for updates: ";
    const int UpdateAvailable = 2;

    /// <summary>The first system that knows what covers its screen.</summary>
    const int CutoutVersion = 28;

    /// <summary>
    /// The leading space ties a match to the start of a word: Xiaomi Pad 5 matches, Notepad does
    /// not.
    /// </summary>
    static readonly string[] TabletNames = [" pad", " tab", " matepad"];

    static JavaObject Activity => NativeBridgeAndroid.CurrentActivity;

    static JavaObject Packages => Activity.Call<JavaObject>("getPackageManager");

    static JavaObject Configuration => Activity.Call<JavaObject>("getResources").Call<JavaObject>("getConfiguration");

    protected override string GetPersistentDataPath() => DataFolder.Path;

    protected override string GetVersionCode() => Packages
        .Call<JavaObject>("getPackageInfo", App.Identifier, 0)
        .Get<int>("versionCode")
        .ToString(CultureInfo.InvariantCulture);

    protected override string GetStoreURL() => QuasselData.GetStorePage(App.Identifier);

    /// <summary>
    /// Only gathers the measurements; the decision itself falls in IsTabletSized.
    /// </summary>
    protected override bool GetIsTablet()
    {
        var metrics = JavaObject.Create("android.util.DisplayMetrics");
        Activity.Call<JavaObject>("getWindowManager").Call<JavaObject>("getDefaultDisplay").Call("getMetrics", metrics);
        return IsTabletSized(Screen.Pixels, metrics.Get<float>("xdpi"), metrics.Get<float>("ydpi"), Computer.Model);
    }

    public override bool GetIsRunningOnMac() => false;

    public override bool GetIsDarkModeOn()
    {
        using var modes = JavaObject.Class("android.content.res.Configuration");
        // uiMode packs several settings into one number, so the mask must strip the other bits
        // before the night value can be compared.
        return (Configuration.Get<int>("uiMode") & modes.Get<int>("UI_MODE_NIGHT_MASK")) == modes.Get<int>("UI_MODE_NIGHT_YES");
    }

    /// <summary>
    /// A missing or failing checker counts as silence, so callers need not handle an exception.
    /// </summary>
    public override bool GetIsMusicPlaying()
    {
        try
        {
            using var checker = JavaObject.Class("com.tervin.musicchecker.MusicChecker");
            checker.Call("init", Activity);
            return checker.Call<bool>("isOtherMusicPlaying");
        }
        catch (Exception)
        {
            return false;
        }
    }

    /// <summary>
    /// Gives only the direction of the player's choice: a scale of 1.15 returns 1, 1.0 returns 0
    /// and 0.85 returns -1.
    /// </summary>
    public override int GetFontSize() => Math.Sign(Configuration.Get<float>("fontScale") - 1);

    public override int GetDisplaySize()
    {
        using var metrics = Activity.Call<JavaObject>("getResources").Call<JavaObject>("getDisplayMetrics");
        // Compares the density in use with the one the device shipped with: 480 against 420
        // returns 1, equal values return 0, a smaller one -1.
        return Math.Sign(metrics.Get<int>("densityDpi") - metrics.Get<int>("DENSITY_DEVICE_STABLE"));
    }

    public override Store GetInstallSource() => StoreOf(GetInstallerPackageName());

    /// <summary>
    /// When both lookups in ReadInstaller fail, the empty name makes GetInstallSource answer
    /// Store.Unknown.
    /// </summary>
    protected override string GetInstallerPackageName()
    {
        try
        {
            return ReadInstaller();
        }
        catch (Exception exception)
        {
            ConsoleLog.Write($"Failed to get store info: {exception}");
            return "";
        }
    }

    /// <summary>
    /// The answer is queued for the main thread on each path, even when it is known at once, so the
    /// callback does not run inside this call when that call comes from the main thread's own code.
    /// </summary>
    public override void GetIsUpdateAvailableAsync(Action<bool>? callback)
    {
        // Where the store has no page for the program, nobody could fetch a newer one.
        if (StoreURL == "")
        {
            MainThreadDispatcher.Enqueue(() => callback.SafeInvoke(false));
            return;
        }
        try
        {
            NativeBridgeAndroid.CallStaticMethod<JavaObject>("com.google.android.play.core.appupdate.AppUpdateManagerFactory", "create", Activity)
                .Call<JavaObject>("getAppUpdateInfo")
                .Call("addOnCompleteListener", new OnCompleteListener(task => callback.SafeInvoke(ReadUpdate(task))));
        }
        catch (Exception exception)
        {
            Log.Error(Tag.DATA, UpdateCheckFailed + exception);
            MainThreadDispatcher.Enqueue(() => callback.SafeInvoke(false));
        }
    }

    /// <summary>
    /// Without a cutout, or when anything fails, the whole screen counts as safe. The rectangle is
    /// measured from the lower left corner, so the left and bottom insets move its origin while all
    /// four shrink it: 1080 x 2400 with only a top inset of 100 gives (0, 0, 1080, 2300).
    /// </summary>
    public override Rect GetSafeArea()
    {
        var screen = new Rect(0, 0, Screen.Pixels.X, Screen.Pixels.Y);
        try
        {
            using var version = JavaObject.Class("android.os.Build$VERSION");
            if (version.Get<int>("SDK_INT") < CutoutVersion)
                return screen;
            using var window = Activity.Call<JavaObject>("getWindow");
            using var view = window.Call<JavaObject>("getDecorView");
            // Android returns null here while the view is not attached to a window.
            using var insets = view.Call<JavaObject?>("getRootWindowInsets");
            if (insets == null)
                return screen;
            using var cutout = insets.Call<JavaObject?>("getDisplayCutout");
            if (cutout == null)
            {
                ConsoleLog.Write("Display cutout is null");
                return screen;
            }
            var (left, bottom) = (cutout.Call<int>("getSafeInsetLeft"), cutout.Call<int>("getSafeInsetBottom"));
            var (right, top) = (cutout.Call<int>("getSafeInsetRight"), cutout.Call<int>("getSafeInsetTop"));
            return new Rect(left, bottom, screen.Width - left - right, screen.Height - bottom - top);
        }
        catch (Exception)
        {
            return screen;
        }
    }

    public override Vector2Int GetScreenSize() => Screen.Pixels;

    public override float GetPlayerPrefsFileSize() => AskFiles<long>("getPlayerPrefsFileSize", "PlayerPrefs file size");

    public override float GetAllPlayerPrefsFileSize() => AskFiles<long>("getAllPlayerPrefsFileSize", "all PlayerPrefs file size");

    public override int GetPlayerPrefsCount() => AskFiles<int>("getPlayerPrefsKeyCount", "PlayerPrefs count");

    public override float GetAppSize() => AskFiles<long>("getAppSize", "app size");

    public override float GetDataSize() => AskFiles<long>("getDataSize", "data size");

    public override float GetCacheSize() => AskFiles<long>("getCacheSize", "cache size");

    public override float GetSubstitutePlayerPrefsFileSize() => 0;

    public override int GetSubstitutePlayerPrefsCount() => 0;

    public override int GetSoundLevel()
    {
        using var audio = Activity.Call<JavaObject>("getSystemService", "audio");
        var music = audio.Get<int>("STREAM_MUSIC");
        var loudest = audio.Call<int>("getStreamMaxVolume", music);
        // Multiplying before the integer division keeps the fraction: level 7 of 15 gives 700 / 15
        // = 46, whereas 7 / 15 would already be 0. The check guards against dividing by a maximum
        // of zero.
        return loudest == 0 ? 0 : audio.Call<int>("getStreamVolume", music) * 100 / loudest;
    }

    /// <summary>
    /// A stream whose maximum is zero also counts as muted, because GetSoundLevel then returns 0.
    /// </summary>
    public override bool GetIsMuted() => GetSoundLevel() == 0;

    public override void InitMuteCheck()
    {
    }

    /// <summary>
    /// Reads the consent string from the program's default shared preferences; the last argument is
    /// what comes back when the key is absent.
    /// </summary>
    public override string GetTCString() => NativeBridgeAndroid
        .CallStaticMethod<JavaObject>("android.preference.PreferenceManager", "getDefaultSharedPreferences", NativeBridgeAndroid.Context)
        .Call<string>("getString", "IABTCF_TCString", "");

    /// <summary>
    /// Null means that the intent carried no extras object, while an empty dictionary means that
    /// the object held no entries. Callers must therefore check for null before reading.
    /// </summary>
    public override Dictionary<string, string>? GetIntentData()
    {
        using var extras = NativeBridgeAndroid.CallStaticMethod<JavaObject?>("com.tervin.corelib.CoreLib", "GetAllIntentExtras", Activity);
        if (extras == null)
            return null;
        var data = new Dictionary<string, string>();
        using var entries = extras.Call<JavaObject>("entrySet").Call<JavaObject>("iterator");
        while (entries.Call<bool>("hasNext"))
        {
            using var entry = entries.Call<JavaObject>("next");
            data[entry.Call<string>("getKey")] = entry.Call<string>("getValue");
        }
        return data;
    }

    /// <summary>Large and not too slim, or nearly so and called a tablet by its maker.</summary>
    internal static bool IsTabletSized(Vector2Int pixels, float xdpi, float ydpi, string model)
    {
        // Pixels divided by dots per inch give inches: 1600 x 2560 at 320 dpi is 5 x 8 inches,
        // with a diagonal of about 9.4 and an aspect of 1.6, hence a tablet.
        var (x, y) = (pixels.X / xdpi, pixels.Y / ydpi);
        var diagonal = MathF.Sqrt(x * x + y * y);
        var aspect = (float)Math.Max(pixels.X, pixels.Y) / Math.Min(pixels.X, pixels.Y);
        // The aspect limit belongs to the seven-inch rule only. A 1080 x 2400 screen at 400 dpi
        // measures about 6.6 inches, so it passes only if the model name matches.
        return diagonal >= 7 && aspect < 2 || diagonal >= 6 && TabletNames.Any(name => model.Contains(name, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>
    /// Names must match exactly, including case; the empty string from a failed lookup ends up as
    /// Unknown.
    /// </summary>
    internal static Store StoreOf(string installer) => installer switch
    {
        "com.android.vending" => Store.PlayStore,
        "com.amazon.venezia" => Store.Amazon,
        "com.huawei.appmarket" => Store.Huawei,
        "com.sec.android.app.samsungapps" => Store.Samsung,
        "com.xiaomi.mipicks" => Store.Xiaomi,
        "com.heytap.store" => Store.Oppo,
        "ru.rustore.app" => Store.RuStore,
        _ => Store.Unknown,
    };

    /// <summary>
    /// Prefers the package that began the installation and falls back to the recorded installer. A
    /// failure of the fallback is not caught here but in GetInstallerPackageName.
    /// </summary>
    static string ReadInstaller()
    {
        var packages = Packages;
        string name;
        try
        {
            name = packages.Call<JavaObject>("getInstallSourceInfo", App.Identifier).Call<string>("getInitiatingPackageName");
            ConsoleLog.Write($"Initiating package name: {name}");
        }
        catch (Exception)
        {
            // Older systems cannot say who began it.
            name = packages.Call<string>("getInstallerPackageName", App.Identifier);
            ConsoleLog.Write($"Installer package name: {name}");
        }
        return name;
    }

    static bool ReadUpdate(JavaObject task)
    {
        try
        {
            // Has to come before getResult, which throws on a task that failed.
            if (!task.Call<bool>("isSuccessful"))
            {
                Log.Error(Tag.DATA, "Update check failed");
                return false;
            }
            Log.Info(Tag.DATA, "Update check successful");
            return task.Call<JavaObject>("getResult").Call<int>("updateAvailability") == UpdateAvailable;
        }
        catch (Exception exception)
        {
            Log.Error(Tag.DATA, UpdateCheckFailed + exception);
            return false;
        }
    }

    /// <summary>
    /// Logs a failure and returns zero, so callers cannot tell an unreadable size or count from a
    /// real zero. The second argument only names the value in the log.
    /// </summary>
    static T AskFiles<T>(string method, string what) where T : struct
    {
        try
        {
            return NativeBridgeAndroid.CallStaticMethod<T>(FileManager, method, NativeBridgeAndroid.Context);
        }
        catch (Exception exception)
        {
            Log.Error(Tag.DATA, $"Failed to get {what}: {exception.Message}");
            return default;
        }
    }

    sealed class OnCompleteListener(Action<JavaObject> callback) : JavaProxy("com.google.android.gms.tasks.OnCompleteListener")
    {
        /// <summary>
        /// The whole callback is queued, so ReadUpdate also examines the task on the main thread.
        /// </summary>
        public void OnComplete(JavaObject task) => MainThreadDispatcher.Enqueue(() => callback.SafeInvoke(task));
    }
}
