/*
 * Gives the other Android classes a shared way into Java: a cached activity, a cached application
 * context and static calls by class and method name. Both objects are fetched on first use and
 * kept in static fields, so callers must not dispose them. OpenSettings combines these pieces to
 * start a system settings screen.
 */
using Tervin.Platform.Android;

namespace Tervin.Quassel.Native;

/// <summary>What the phone's classes share: the activity, the context, and calls of static methods.</summary>
static class NativeBridgeAndroid
{
    public const int NewTask = 0x10000000;

    static JavaObject? _activity;
    static JavaObject? _context;

    public static JavaObject CurrentActivity => _activity ??= JavaObject.Class("com.tervin.engine.Player").Get<JavaObject>("currentActivity");

    public static JavaObject Context => _context ??= CurrentActivity.Call<JavaObject>("getApplicationContext");

    public static void CallStaticMethod(string className, string methodName, params object?[] args)
    {
        using var type = JavaObject.Class(className);
        type.Call(methodName, args);
    }

    public static T CallStaticMethod<T>(string className, string methodName, params object?[] args)
    {
        using var type = JavaObject.Class(className);
        return type.Call<T>(methodName, args);
    }

    /// <summary>Opens the page of the phone's settings that is about this program.</summary>
    public static void OpenSettings()
    {
        var package = CurrentActivity.Call<string>("getPackageName");
        // The scheme and the package name join into one address, such as package:com.example.game,
        // which tells the settings whose page to open.
        using var address = CallStaticMethod<JavaObject>("android.net.Uri", "fromParts", "package", package, null);
        using var intent = JavaObject.Create("android.content.Intent", "android.settings.APPLICATION_DETAILS_SETTINGS", address);
        intent.Call("addCategory", "android.intent.category.DEFAULT");
        intent.Call("setFlags", NewTask);
        CurrentActivity.Call("startActivity", intent);
    }
}
