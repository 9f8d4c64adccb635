/*
 * Forwards each call to one wrapper that Bridge finds by name: the SDK's type, or a placeholder
 * that reports height 0 and ignores listeners. Listeners are held by the wrapper, if at all, and
 * not here. Replacing Wrapper therefore does not carry them over, and a listener has to be removed
 * while the wrapper it was added to is still in place.
 */
using System;

namespace Tervin.Palvo.Quassel;

/// <summary>The advertising strip at the screen's bottom, as the framework sees it.</summary>
public static class BottomArea
{
    /// <summary>Tests put their own in its place.</summary>
    internal static IBottomAreaWrapper Wrapper { get; set; } = Bridge.Find<IBottomAreaWrapper, BottomAreaPlaceholder>();

    public static float RelativeSafeHeight => Wrapper.RelativeSafeHeight;

    public static void AddListener(Action<float, float> action) => Wrapper.AddListener(action);

    public static void RemoveListener(Action<float, float> action) => Wrapper.RemoveListener(action);

    public static void AddPersistentListener(Action<float, float> action) => Wrapper.AddPersistentListener(action);

    public static void RemovePersistentListener(Action<float, float> action) => Wrapper.RemovePersistentListener(action);

    public static void AddCloseButtonListener(Action action) => Wrapper.AddCloseButtonListener(action);

    public static void RemoveCloseButtonListener(Action action) => Wrapper.RemoveCloseButtonListener(action);

    public static void TriggerVisibilityChanged() => Wrapper.TriggerVisibilityChanged();
}
