using System;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Native;

/// <summary>Asks the store to let the player rate the program.</summary>
public static class InAppRating
{
    static BaseInAppRating? _instance;

    static InAppRating() => App.Ended += static () => _instance = null;

    static BaseInAppRating Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseInAppRating>();

    /// <summary>Calls with whether the store could ask; a platform that has no such question never calls.</summary>
    public static void Request(Action<bool>? callback) => Instance.Request(callback);
}
