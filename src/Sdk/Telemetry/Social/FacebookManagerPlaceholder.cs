/*
 * Serves FacebookSDK where online services are not installed. It keeps no state and reaches no
 * network: requests with a callback are answered at once with an empty result, so that the
 * caller's flow goes on, and most of the others only leave a line in the log.
 */
using System;
using System.Collections.Generic;
using SkiaSharp;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Data;

/// <summary>Answers where there is no social network, and says so in the log.</summary>
sealed class FacebookManagerPlaceholder : BaseFacebookManager
{
    public override bool IsLoggedIn => false;

    public override bool IsInitialized => false;

    /// <summary>
    /// Does nothing, so IsInitialized stays false afterwards.
    /// </summary>
    public override void Init()
    {
    }

    public override void LogEvent(string name) => Refuse($"log {name} event to");

    /// <summary>
    /// The log line names the event only; amount and currency are dropped.
    /// </summary>
    public override void LogIAPEvent(string name, float revenue, string currency) => LogEvent(name);

    public override void LogAdImpression(float revenue) => Refuse("log ad impression event to");

    public override void Login(FacebookLoginFlags flags, Action<string> callback)
    {
        Refuse("login to");
        // An empty id is also what a failed login gives in FacebookSDKManager.
        callback("");
    }

    public override void Logout(Action? callback)
    {
        Refuse("logout from");
        callback?.Invoke();
    }

    public override void GetUserNameAndPicture(Action<IReadOnlyList<JsonObject>, SKImage?> callback) => callback.SafeInvoke([], null);

    public override void GetFriendList(Action<List<FacebookFriendData>>? callback) => callback.SafeInvoke([]);

    static void Refuse(string what) => Log.Info(Tag.DATA, $"Cannot {what} Facebook SDK. Reason: Placeholder");
}
