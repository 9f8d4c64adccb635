namespace Tervin.Quassel.Monetization;

/// <summary>Shows a rewarded video or, when that pays better, an interstitial with a reward.</summary>
public interface IRewardedInter : IRewardedController
{
    /// <summary>What the better of the two loaded ads brings in for a thousand views.</summary>
    double LoadedAdEcpm { get; }
}
