using System;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData;

/// <summary>The id by which the cloud, the analytics and the payment provider know the player.</summary>
public static class UserIdentification
{
    static BaseUserIdentification? _Instance;
    static Action<string, bool>? OnUserIDSet;

    static UserIdentification() => App.Ended += static () =>
    {
        _Instance = null;
        OnUserIDSet = null;
    };

    static BaseUserIdentification Instance => _Instance ??= ReflectionHelper.GetServiceInstance<BaseUserIdentification>();

    public static string? GetID() => Instance.ID;

    public static bool IsVerified() => Instance.IsVerified;

    /// <summary>Whether the id is still being settled.</summary>
    public static bool IsRequesting() => Instance.IsRequesting;

    public static AuthStatus GetAuthStatus() => Instance.UserAuthStatus;

    /// <summary>Hears the id, and whether it is verified, each time that is settled.</summary>
    public static void AddUserIDListener(Action<string, bool> action) => OnUserIDSet += action;

    public static void RemoveUserIDListener(Action<string, bool> action) => OnUserIDSet -= action;

    public static void ResetUserIDListeners() => OnUserIDSet = null;

    /// <summary>Lets the player sign in and calls back with whether that worked.</summary>
    public static void Authenticate(Action<bool> callback) => Instance.Authenticate(callback);

    /// <summary>Settles the id once more, after the cloud could not be reached.</summary>
    internal static void CheckAgain() => Instance.CheckID();

    internal static void Init()
    {
        Instance.CheckID();
        Instance.SetAuthTracker();
    }

    internal static void Announce(string id, bool isVerified) => OnUserIDSet.SafeInvoke(id, isVerified);
}
