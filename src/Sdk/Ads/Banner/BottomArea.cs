using System;
using Tervin.Engine;

namespace Tervin.Quassel.Monetization;

/// <summary>The strip at the bottom of the screen that is kept free for the banner.</summary>
public static class BottomArea
{
    /// <summary>The share of the screen's height that is kept free; 0 while there is no banner.</summary>
    public static float RelativeSafeHeight => 0;

    /// <summary>Hears the relative heights of the free strip and of the banner, until the scene changes.</summary>
    public static void AddListener(Action<float, float> action)
    {
    }

    public static void RemoveListener(Action<float, float> action)
    {
    }

    public static void AddPersistentListener(Action<float, float> action)
    {
    }

    public static void RemovePersistentListener(Action<float, float> action)
    {
    }

    public static void AddCloseButtonListener(Action action)
    {
    }

    public static void RemoveCloseButtonListener(Action action)
    {
    }

    /// <summary>Asks the listeners to read the height again.</summary>
    public static void TriggerVisibilityChanged() => ConsoleLog.Write("TriggerVisibilityChanged");
}
