using System;

namespace Tervin.Quassel.Monetization;

/// <summary>One kind of full-screen ads at one network: a controller asks it for ads and hears what becomes of them.</summary>
abstract class FullscreenAdSource
{
    const int LongestRetryPower = 7;
    const int ShortestRetry = 5;

    /// <summary>Who hears.</summary>
    public IAdReports Reports { get; set; } = null!;

    public abstract bool InitializedInternal { get; }

    /// <summary>Whether an ad is loaded and can be shown.</summary>
    public abstract bool IsReadyInternal { get; }

    /// <summary>Whether an ad is on its way.</summary>
    public abstract bool HasActiveRequest { get; }

    /// <summary>What the loaded ad brings for a thousand views; 0 without one.</summary>
    public abstract double LoadedAdEcpm { get; }

    /// <summary>Calls once the network has started.</summary>
    public abstract void SetInitializationEventInternal(Action onInitialized);

    /// <summary>Reads anew which of the network's places it serves.</summary>
    public abstract void RefreshAdUnitIds();

    /// <summary>Begins to hear what becomes of loads. Who tells it with each ad has nothing to do here.</summary>
    public virtual void SetRequestEventsInternal()
    {
    }

    public virtual void UnsetRequestEventsInternal()
    {
    }

    /// <summary>Begins to hear what becomes of ads on the screen.</summary>
    public virtual void SetEventsInternal()
    {
    }

    public virtual void UnsetEventsInternal()
    {
    }

    /// <summary>Begins to load what is missing; false when nothing is.</summary>
    public abstract bool RequestInternal();

    public abstract void ShowInternal();

    /// <summary>The most that the next ads may ask for a thousand views.</summary>
    public virtual void SetCeilingInternal(double ceiling)
    {
    }

    /// <summary>The least that the next ads must bring for a thousand views.</summary>
    public virtual void SetFloorInternal(double floor)
    {
    }

    /// <summary>Seconds until the next attempt after so many loads have failed.</summary>
    public virtual float GetRetryIntervalInternal(int requestCount) => MathF.Pow(2, Math.Min(requestCount, LongestRetryPower)) + ShortestRetry;
}
