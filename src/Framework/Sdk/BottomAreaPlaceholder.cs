/*
 * Answers when the SDK is absent: the strip takes no height, and listeners are neither kept nor
 * called, so code that waits for one of these callbacks waits forever.
 */
using System;

namespace Tervin.Palvo.Quassel;

sealed class BottomAreaPlaceholder : IBottomAreaWrapper
{
    public float RelativeSafeHeight => 0;

    public void AddListener(Action<float, float> action)
    {
    }

    public void RemoveListener(Action<float, float> action)
    {
    }

    public void AddPersistentListener(Action<float, float> action)
    {
    }

    public void RemovePersistentListener(Action<float, float> action)
    {
    }

    public void AddCloseButtonListener(Action action)
    {
    }

    public void RemoveCloseButtonListener(Action action)
    {
    }

    public void TriggerVisibilityChanged()
    {
    }
}
