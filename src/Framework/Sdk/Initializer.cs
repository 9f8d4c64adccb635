using System;

namespace Tervin.Palvo.Quassel;

/// <summary>The start of the program, as the framework sees it.</summary>
public static class Initializer
{
    static readonly IInitializerWrapper Wrapper = Bridge.Find<IInitializerWrapper, InitializerPlaceholder>();

    /// <summary>Calls back once the loading screen may end, at once if it may already.</summary>
    public static void AddLoaderHoldCompletedListener(Action? callback) => Wrapper.AddLoaderHoldCompletedListener(callback);
}
