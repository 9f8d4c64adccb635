namespace Tervin.Quassel.Monetization;

/// <summary>A kind of ad that a network really serves.</summary>
interface INetworkAd : IAdComponent
{
    /// <summary>Begins, once, as soon as the network is ready.</summary>
    void Initialize();

    /// <summary>Reads anew which of the network's places it serves.</summary>
    void RefreshAdUnitIds();
}
