/*
 * Passes the framework's calls about the banner area straight to the SDK's static class and keeps
 * no state of its own. Listeners are handed on unwrapped, so the delegate given to a Remove method
 * equals the one given to its Add method.
 */
using System;
using Sdk = Tervin.Quassel.Monetization.BottomArea;

namespace Tervin.Palvo.Quassel;

/// <summary>Tells the framework how much of the screen the banner takes.</summary>
public sealed class BottomAreaWrapper : IBottomAreaWrapper
{
    public float RelativeSafeHeight => Sdk.RelativeSafeHeight;

    public void AddListener(Action<float, float> action) => Sdk.AddListener(action);

    public void RemoveListener(Action<float, float> action) => Sdk.RemoveListener(action);

    /// <summary>
    /// Persistent listeners have their own pair of methods; remove them with
    /// RemovePersistentListener.
    /// </summary>
    public void AddPersistentListener(Action<float, float> action) => Sdk.AddPersistentListener(action);

    public void RemovePersistentListener(Action<float, float> action) => Sdk.RemovePersistentListener(action);

    public void AddCloseButtonListener(Action action) => Sdk.AddCloseButtonListener(action);

    public void RemoveCloseButtonListener(Action action) => Sdk.RemoveCloseButtonListener(action);

    public void TriggerVisibilityChanged() => Sdk.TriggerVisibilityChanged();
}
