using System;
using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>
/// The program as the system of a phone sees it. Context, resources, window, display and their like are only passed through on the
/// way to a fact, so this one object answers for all of them.
/// </summary>
sealed class Activity
{
    readonly PackageManager _packages = new();

    public Activity GetApplicationContext() => this;

    public Activity GetResources() => this;

    public Activity GetWindow() => this;

    public Activity GetDecorView() => this;

    public Activity GetRootWindowInsets() => this;

    public Activity GetDisplayCutout() => this;

    public Activity GetWindowManager() => this;

    public Activity GetDefaultDisplay() => this;

    public string GetPackageName() => App.Identifier;

    public PackageManager GetPackageManager() => _packages;

    public Configuration GetConfiguration() => new();

    public DisplayMetrics GetDisplayMetrics()
    {
        var metrics = new DisplayMetrics();
        GetMetrics(metrics);
        return metrics;
    }

    public void GetMetrics(DisplayMetrics metrics) => metrics.Measure();

    public Activity GetContentResolver() => this;

    public object? GetSystemService(string name) => name switch
    {
        "audio" => new AudioManager(),
        "batterymanager" => BatteryManager.Find(),
        _ => throw new ArgumentException($"There is no service \"{name}\"."),
    };

    /// <summary>Without a receiver nothing is registered: this only gives the last word on the battery.</summary>
    public BatteryManager? RegisterReceiver(object? receiver, IntentFilter filter) => BatteryManager.Find();

    public int GetSafeInsetLeft() => Round(Screen.SafeArea.X);

    public int GetSafeInsetBottom() => Round(Screen.SafeArea.Y);

    public int GetSafeInsetRight() => Screen.Pixels.X - Round(Screen.SafeArea.X + Screen.SafeArea.Width);

    public int GetSafeInsetTop() => Screen.Pixels.Y - Round(Screen.SafeArea.Y + Screen.SafeArea.Height);

    /// <summary>There is one thread for all that the player sees.</summary>
    public void RunOnUiThread(JavaProxy work) => work.Tell(JavaRunnable.Interface, "run");

    public void StartActivity(Intent intent) => intent.Start();

    static int Round(float pixels) => (int)MathF.Round(pixels);
}
