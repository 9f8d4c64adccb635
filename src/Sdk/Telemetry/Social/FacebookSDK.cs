using System;
using System.Collections.Generic;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Data;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>The social network: it takes events, and lets players log in.</summary>
public static class FacebookSDK
{
    static BaseFacebookManager? _instance;

    static FacebookSDK() => App.Ended += static () => _instance = null;

    public static bool IsLoggedIn => Instance.IsLoggedIn;

    public static bool IsInitialized => Instance.IsInitialized;

    static BaseFacebookManager Instance => _instance ??= OnlineServices.AreInstalled ? new FacebookSDKManager() : new FacebookManagerPlaceholder();

    public static void LogEvent(string name) => Instance.LogEvent(name);

    public static void LogIAPEvent(string name, float price, string currency) => Instance.LogIAPEvent(name, price, currency);

    /// <param name="revenue">US dollars that the view of an ad has brought in.</param>
    public static void LogAdImpression(float revenue) => Instance.LogAdImpression(revenue);

    /// <summary>Calls with the player's id; with nothing when they don't want to.</summary>
    public static void Login(Action<string> callback) => Login(FacebookLoginFlags.None, callback);

    /// <inheritdoc cref="Login(Action{string})"/>
    public static void Login(FacebookLoginFlags flags, Action<string> callback) => Instance.Login(flags, callback);

    public static void Logout(Action? callback) => Instance.Logout(callback);

    /// <summary>Calls with what the network tells about the player, the name first, and with the picture.</summary>
    public static void GetUserNameAndPicture(Action<IReadOnlyList<JsonObject>, SKImage?> callback) => Instance.GetUserNameAndPicture(callback);

    /// <summary>Calls at once with a list that fills when the answer comes, and again when it fails to come.</summary>
    public static void GetFriendList(Action<List<FacebookFriendData>>? callback) => Instance.GetFriendList(callback);

    /// <param name="flags">Count for nothing: a login says itself what it asks for.</param>
    public static void Init(FacebookLoginFlags flags) => Init();

    internal static void Init() => Instance.Init();
}
