/*
 * Logs growing steps of play time during the first run, driven by a periodic update every five
 * seconds. StartActivityTicks registers CountActivity, which compares the time so far with the sum
 * of the steps reached and removes itself after the last.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.GameData;

// How long the very first play lasts, in steps that grow.
public static partial class UserData
{
    const string ACTIVITY_TICK_EVENT_KEY = "QZL.ActivityTickEvent";
    const float ActivityInterval = 5;

    static readonly float[] ACTIVITY_TICK_EVENT_LEVELS = [5, 5, 5, 10, 10, 10, 20, 20, 20, 30, 30, 30];

    static int _activityTickEventLevelIndex;
    static float _activityTickTotalTime;

    static void StartActivityTicks()
    {
        if (Preferences.GetInt(ACTIVITY_TICK_EVENT_KEY) != 1)
            PeriodicUpdater.AddPeriodicUpdateListener(CountActivity, ActivityInterval, updateOnPause: false, PauseReason.None);
    }

    static void CountActivity(float elapsed)
    {
        _activityTickTotalTime += ActivityInterval;
        var due = 0f;
        foreach (var level in ACTIVITY_TICK_EVENT_LEVELS.AsSpan(0, _activityTickEventLevelIndex + 1))
            due += level;
        // The time must exceed the sum: the first step of 5 is logged at 10 seconds, and the
        // fourth, with a sum of 25, at 30.
        if (due >= _activityTickTotalTime)
            return;

        Analytics.LogEvent("activity_tick", [new EventParam("dur", ACTIVITY_TICK_EVENT_LEVELS[_activityTickEventLevelIndex])]);
        // Later starts no longer count, while this run goes on through its remaining steps.
        Preferences.Set(ACTIVITY_TICK_EVENT_KEY, 1);
        // Another tick after the last step would slice past the end of the array.
        if (++_activityTickEventLevelIndex == ACTIVITY_TICK_EVENT_LEVELS.Length)
            PeriodicUpdater.RemovePeriodicUpdateListener(CountActivity);
    }

    static void ResetActivity()
    {
        _activityTickEventLevelIndex = 0;
        _activityTickTotalTime = 0;
    }
}
