namespace Tervin.Quassel.Monetization;

/// <summary>Shows a rewarded video or, when that pays better, an interstitial with a reward.</summary>
public interface IRewardedInter
{
    bool IsReady { get; }
}
