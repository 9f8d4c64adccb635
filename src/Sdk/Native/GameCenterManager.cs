/*
 * Passes sign-in calls to one platform implementation, which is looked up on first use, kept for
 * later calls and dropped when the app ends, so that a later call looks it up again.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Native;

/// <summary>The platform's game centre.</summary>
public static class GameCenterManager
{
    static BaseGameCenterManager? _Instance;

    static GameCenterManager() => App.Ended += static () => _Instance = null;

    static BaseGameCenterManager Instance => _Instance ??= ReflectionHelper.GetServiceInstance<BaseGameCenterManager>();

    public static void Authenticate(Action<GameCenterAuthResult> callback) => Instance.Authenticate(callback);

    public static bool IsAuthenticated() => Instance.IsAuthenticated();
}
