using System;
using Tervin.Palvo.Tools;

/// <summary>Without the SDK nothing holds the loading screen.</summary>
sealed class InitializerPlaceholder : IInitializerWrapper
{
    public void AddLoaderHoldCompletedListener(Action? callback) => callback.SafeInvoke();
}
