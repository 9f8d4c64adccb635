using System;
using Sdk = Tervin.Quassel.Core.Internal.Initializer;

namespace Tervin.Palvo.Quassel;

/// <summary>Lets the framework wait until the game may begin.</summary>
public sealed class InitializerWrapper : IInitializerWrapper
{
    public void AddLoaderHoldCompletedListener(Action? callback) => Sdk.AddLoaderHoldCompletedListener(callback);
}
