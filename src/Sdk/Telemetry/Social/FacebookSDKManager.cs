/*
 * Passes the calls of FacebookSDK on to SocialNetwork and reports logins and logouts to Analytics.
 * It has no fields of its own: the player's id is kept in UserData, and the state of the
 * connection is asked of the network. Init starts the network and OnStarted activates it; Login
 * either answers from the saved id or goes through OnLogin, and Logout clears that id again.
 */
using System;
using System.Collections.Generic;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Data;

/// <summary>Speaks with the social network.</summary>
sealed class FacebookSDKManager : BaseFacebookManager
{
    public override bool IsLoggedIn => SocialNetwork.IsLoggedIn;

    public override bool IsInitialized => SocialNetwork.IsInitialized;

    public override void Init()
    {
        // A network that is already running is only activated again, not started a second time.
        if (IsInitialized)
        {
            OnStarted();
            return;
        }
        Log.Info(Tag.FB, "Facebook SDK trying to initialize");
        // While the network covers the game, the game stands still.
        SocialNetwork.Start(OnStarted, static isShown => Clock.Scale = isShown ? 1 : 0);
    }

    public override void LogEvent(string name)
    {
        SocialNetwork.LogEvent(name);
        Log.Info(Tag.DATA, $"Facebook event named {name} is logged");
    }

    // The network learns of purchases from the store.
    public override void LogIAPEvent(string name, float revenue, string currency) => Log.Info(Tag.DATA, "Facebook purchase event is logged");

    public override void LogAdImpression(float revenue) =>
        SocialNetwork.LogEvent("AdImpression", revenue, new Dictionary<string, string> { ["fb_currency"] = "USD" });

    public override void Login(FacebookLoginFlags flags, Action<string> callback)
    {
        // A saved id is enough: the callback gets it at once and the network is not asked. A real
        // login therefore needs the id to be empty, as Logout and a failed login leave it.
        var id = UserData.GetFBID();
        if (id != "")
        {
            ReportLogin(0, id);
            callback(id);
            return;
        }
        // Two permissions without the flag, three with it.
        string[] permissions = ["public_profile", "email", .. flags.HasFlag(FacebookLoginFlags.FriendList) ? (string[])["user_friends"] : []];
        SocialNetwork.LogIn(permissions, () => OnLogin(callback));
    }

    public override void Logout(Action? callback)
    {
        // Logged before the id is cleared, or the event would carry an empty one.
        Analytics.LogEvent("facebook_logout", [new("id", UserData.GetFBID())]);
        UserData.SetFBID("");
        // Runs before the network logs out, so IsLoggedIn may still be true inside the callback.
        callback?.Invoke();
        SocialNetwork.LogOut();
        Log.Info(Tag.FB, "Facebook logout succeeded");
    }

    public override void GetUserNameAndPicture(Action<IReadOnlyList<JsonObject>, SKImage?> callback) =>
        SocialNetwork.Ask("me?fields=name,picture.type(large)", answer => callback(QuasselJson.Deserialize(answer.Json).ArrayValue, answer.Picture));

    public override void GetFriendList(Action<List<FacebookFriendData>>? callback)
    {
        // One list is shared by the caller and the answer. Whoever copies it in the first callback
        // misses the friends that are added later, as success brings no second call.
        var friends = new List<FacebookFriendData>();
        SocialNetwork.Ask("/me/friends", answer =>
        {
            if (answer.Error != null)
            {
                Log.Error(Tag.FB, $"Failed to get friend list: {answer.Error}");
                callback?.Invoke(friends);
                return;
            }
            Log.Info(Tag.FB, "Successfully got friend list");
            foreach (var friend in QuasselJson.Deserialize(answer.Json).DictValue.GetValueOrDefault("data").ArrayValue)
            {
                // An entry that can't be read as a friend is left out, and the rest still count.
                if (QuasselJson.DeserializeOrDefault<FacebookFriendData>(friend.StringValue) is { } data)
                    friends.Add(data);
            }
        });
        callback.SafeInvoke(friends);
    }

    static void OnStarted()
    {
        // Asks the network again, because being called here does not tell whether the start
        // worked.
        if (!SocialNetwork.IsInitialized)
        {
            Log.Info(Tag.FB, "Failed to initialize Facebook SDK");
            return;
        }
        Log.Info(Tag.FB, "Successfully initialized Facebook SDK");
        SocialNetwork.Activate();
    }

    static void OnLogin(Action<string> callback)
    {
        if (SocialNetwork.IsLoggedIn)
        {
            var id = SocialNetwork.UserId;
            UserData.SetFBID(id);
            ReportLogin(1, id);
            callback(id);
            Log.Info(Tag.FB, $"Facebook login succeeded{id}");
            return;
        }
        // Reports before the id is cleared, so that the event has whatever id was saved.
        ReportLogin(-1, UserData.GetFBID());
        UserData.SetFBID("");
        callback("");
        Log.Info(Tag.FB, "Facebook login failed");
    }

    /// <summary>
    /// Status 1 is a fresh login, 0 one answered from the saved id, and -1 a failed one.
    /// </summary>
    static void ReportLogin(int status, string id) => Analytics.LogEvent("facebook_login", [new("status", status), new("id", id)]);
}
