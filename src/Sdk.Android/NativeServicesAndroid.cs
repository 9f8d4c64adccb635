using System;
using Tervin.Engine;
using Tervin.Platform.Android;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Native;

/// <summary>A phone's games service: signs the player in and keeps texts for them. All answers come on the main thread.</summary>
static class NativeServicesAndroid
{
    const string ANDROID_SIGN_IN_TRY_COUNT = "QZL.AndroidSignInTryCount";
    const int maxSignInTries = 2;
    const string GamesService = "com.tervin.playgamesmanager.PlayGamesManager";
    const int SignedIn = 0;

    static JavaObject? _PlayGamesManager;
    static bool _IsAuthenticating;
    static bool _TriedToAuthenticate;

    static NativeServicesAndroid() => App.Ended += static () =>
    {
        _PlayGamesManager = null;
        _IsAuthenticating = _TriedToAuthenticate = false;
    };

    static JavaObject PlayGamesManager => _PlayGamesManager ??= JavaObject.Create(GamesService, NativeBridgeAndroid.CurrentActivity);

    /// <summary>
    /// Signs the player in and goes on, once in a run and never again after two failures, unless forced. Forced, it goes on even when
    /// that fails.
    /// </summary>
    /// <returns>False while signing in is under way; true when it was not begun, and nothing will go on.</returns>
    public static bool EnsureSignedIn(Action callback, bool force)
    {
        if (!force && (_TriedToAuthenticate || !ConnectionListener.Reachable || Preferences.GetInt(ANDROID_SIGN_IN_TRY_COUNT) >= maxSignInTries))
            return true;
        if (_IsAuthenticating)
            return false;
        _IsAuthenticating = true;
        Authenticate(code => OnAuthenticated(code, callback, force));
        return false;
    }

    /// <summary>Calls with 0 when the player is signed in, otherwise with what is in the way.</summary>
    public static void Authenticate(Action<int> callback) => PlayGamesManager.Call("authenticate", new AuthenticationCallback(callback));

    /// <summary>Calls with 0 when the player is signed in already.</summary>
    public static void AlreadyAuthenticated(Action<int> callback) => PlayGamesManager.Call("isAuthenticated", new AuthenticationCallback(callback));

    public static void SaveStringToCloud(string key, string value, Action<int, string> callback)
    {
        Log.Info(Tag.CLOUD, $"Saving {key} to cloud: {value.Length} characters");
        PlayGamesManager.Call("saveStringToCloud", key, value, new CloudSaveCallback(callback));
    }

    public static void RetrieveStringFromCloud(string key, Action<string, int, string> callback)
    {
        Log.Info(Tag.CLOUD, $"Retrieving {key} from cloud");
        PlayGamesManager.Call("loadStringFromCloud", key, new CloudLoadCallback(callback));
    }

    public static void RetrieveStringFromCloudAfterAuth(string key, Action<string, int, string> callback, bool force) =>
        EnsureSignedIn(() => RetrieveStringFromCloud(key, callback), force);

    /// <summary>Calls with the number by which the maker's programs know this device; empty when there is none.</summary>
    public static void GetAppSetId(Action<string> callback)
    {
        try
        {
            NativeBridgeAndroid.CallStaticMethod<JavaObject>("com.google.android.gms.appset.AppSet", "getClient", NativeBridgeAndroid.Context)
                .Call<JavaObject>("getAppSetIdInfo")
                .Call("addOnSuccessListener", new OnAppSetIdSuccessListener(info => callback(ReadAppSetId(info))));
        }
        catch (Exception)
        {
            callback("");
        }
    }

    static void OnAuthenticated(int code, Action callback, bool force)
    {
        _IsAuthenticating = false;
        _TriedToAuthenticate = true;
        if (code == SignedIn)
        {
            callback();
            return;
        }
        if (force)
        {
            Log.Info(Tag.CLOUD, "Authentication failed, but force is true. Proceeding anyway.");
            callback();
            return;
        }
        var tries = Preferences.GetInt(ANDROID_SIGN_IN_TRY_COUNT) + 1;
        Preferences.Set(ANDROID_SIGN_IN_TRY_COUNT, tries);
        Log.Error(Tag.CLOUD, $"Authentication failed. Reason: {code}. Try count: {tries}");
    }

    static string ReadAppSetId(JavaObject info)
    {
        try
        {
            var id = info.Call<string>("getId");
            Log.Info(Tag.NATIVE, $"AppSetId: {id}, Scope: {info.Call<int>("getScope")}");
            return id;
        }
        catch (Exception)
        {
            return "";
        }
    }

    sealed class AuthenticationCallback(Action<int>? callback) : JavaProxy(GamesService + "$AuthenticationCallback")
    {
        public void OnAuthenticationComplete(int success) => MainThreadDispatcher.Enqueue(() => callback.SafeInvoke(success));
    }

    sealed class CloudSaveCallback(Action<int, string>? callback) : JavaProxy(GamesService + "$CloudSaveCallback")
    {
        public void OnCloudSaveComplete(int statusCode, string errorInfo) => MainThreadDispatcher.Enqueue(() => callback.SafeInvoke(statusCode, errorInfo));
    }

    sealed class CloudLoadCallback(Action<string, int, string>? callback) : JavaProxy(GamesService + "$CloudLoadCallback")
    {
        public void OnCloudLoadComplete(string data, int statusCode, string errorInfo) =>
            MainThreadDispatcher.Enqueue(() => callback.SafeInvoke(data, statusCode, errorInfo));
    }

    sealed class OnAppSetIdSuccessListener(Action<JavaObject>? callback) : JavaProxy("com.google.android.gms.tasks.OnSuccessListener")
    {
        public void OnSuccess(JavaObject info) => MainThreadDispatcher.Enqueue(() => callback.SafeInvoke(info));
    }
}
