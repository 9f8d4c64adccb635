using System;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Asks others what they would pay for a place before the ad network is asked.</summary>
abstract class BaseAmazonInterpreter
{
    public abstract bool IsInitialized { get; }

    public abstract void Initialize(string key);

    /// <summary>The callback hears the place, the name of what it should be told, and the offer itself.</summary>
    public abstract void RequestBanner(string adUnit, string uuid, Action<string, string, object> callback, bool isLeader, Mediations mediation);

    public abstract void RequestVideoAd(string adUnit, string uuid, Action<string, string, object> callback, Mediations mediation);
}
