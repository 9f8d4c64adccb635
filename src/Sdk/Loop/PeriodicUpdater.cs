using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core;

/// <summary>Calls listeners whenever their interval of real time has passed.</summary>
static class PeriodicUpdater
{
    static readonly List<UpdateData> Listeners = [];
    static bool _isUpdating;

    static PeriodicUpdater() => App.Ended += Listeners.Clear;

    /// <summary>Adds a listener, or starts its interval anew; while paused it only runs if allowed for one of the reasons.</summary>
    public static void AddPeriodicUpdateListener(Action<float>? action, float interval, bool updateOnPause, PauseReason validPauseReason)
    {
        if (action == null)
            return;
        var data = new UpdateData(action, interval, updateOnPause, validPauseReason);
        var index = Listeners.FindIndex(known => known.Action == action && !known.IsRemoved);
        if (index >= 0)
        {
            Listeners[index] = data;
            return;
        }
        Listeners.Add(data);
        if (Listeners.Count == 1)
            BaseMonoManager.AddUpdateListener(PeriodicUpdate);
    }

    public static void RemovePeriodicUpdateListener(Action<float>? action)
    {
        if (Listeners.Find(known => known.Action == action && !known.IsRemoved) is not { } data)
            return;
        data.IsRemoved = true;
        if (!_isUpdating)
            Forget();
    }

    static void PeriodicUpdate()
    {
        _isUpdating = true;
        try
        {
            // Those added during the round wait for the next.
            var count = Listeners.Count;
            for (var i = 0; i < count; i++)
                Update(Listeners[i]);
        }
        finally
        {
            _isUpdating = false;
            Forget();
        }
    }

    static void Update(UpdateData data)
    {
        var reason = AppPauseTracker.PauseReason;
        if (data.IsRemoved || (reason != PauseReason.None && (!data.UpdateOnPause || (reason & data.ValidPauseReason) == 0)))
            return;

        data.DeltaTime += Clock.RealDelta;
        if (data.DeltaTime < data.UpdateInterval)
            return;
        data.Action.SafeInvoke(data.DeltaTime);
        data.DeltaTime = 0;
    }

    static void Forget()
    {
        if (Listeners.RemoveAll(static data => data.IsRemoved) > 0 && Listeners.Count == 0)
            BaseMonoManager.RemoveUpdateListener(PeriodicUpdate);
    }

    sealed class UpdateData(Action<float> action, float updateInterval, bool updateOnPause, PauseReason validPauseReason)
    {
        public readonly Action<float> Action = action;
        public readonly float UpdateInterval = updateInterval;
        public readonly bool UpdateOnPause = updateOnPause;
        public readonly PauseReason ValidPauseReason = validPauseReason;
        public float DeltaTime;
        public bool IsRemoved;
    }
}
