using System;
using System.Threading.Tasks;
using Tervin.Platform;
using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization.Metica;

/// <summary>
/// Stands in for the service that chooses ads for the other network. It knows the same places, but only tells of ads that were asked for
/// here, and speaks of money on a thread of its own.
/// </summary>
sealed class MeticaSdk : MaxInterpreterLocal
{
    public void SetDoNotSell(bool doNotSell) => AdNetwork.MaySell = !doNotSell;

    /// <summary>Starts both, and calls with what the service has decided about this player.</summary>
    public void Initialize(string apiKey, string appId, string mediationKey, Action<MeticaResponse> callback)
    {
        Initialized += () => callback(new MeticaResponse("test", "test", IsForcedHoldout: false));
        InitializeSdk();
    }

    protected override void TellPaid(AdEvents events, AdInfo info) => Task.Run(() => base.TellPaid(events, info)).Wait();
}
