using System;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>The hidden administration mode; always on in development builds.</summary>
public static class SuperUser
{
    static Action? _onAdminActivated;

    static SuperUser() => App.Ended += static () => _onAdminActivated = null;

    public static bool IsActive() => Initializer.IsDebug;

    public static bool VerboseModeActive() => false;

    /// <summary>Hears when the mode is switched on while the program runs.</summary>
    public static void AddAdminActivatedListener(Action listener) => _onAdminActivated += listener;

    public static void RemoveAdminActivatedListener(Action listener) => _onAdminActivated -= listener;

    internal static void Init()
    {
    }
}
