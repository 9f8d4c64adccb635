/*
 * Lets FacebookSDK work with the network or with its placeholder through the same calls, so that
 * its callers need not know which one answers.
 */
using System;
using System.Collections.Generic;
using SkiaSharp;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Speaks with a social network.</summary>
abstract class BaseFacebookManager
{
    public abstract bool IsLoggedIn { get; }

    public abstract bool IsInitialized { get; }

    public abstract void Init();

    public abstract void LogEvent(string name);

    public abstract void LogIAPEvent(string name, float revenue, string currency);

    public abstract void LogAdImpression(float revenue);

    /// <summary>
    /// The callback must be called on failure, too, with an empty id, since callers have no other
    /// sign of it.
    /// </summary>
    public abstract void Login(FacebookLoginFlags flags, Action<string> callback);

    public abstract void Logout(Action? callback);

    public abstract void GetUserNameAndPicture(Action<IReadOnlyList<JsonObject>, SKImage?> callback);

    public abstract void GetFriendList(Action<List<FacebookFriendData>>? callback);
}
