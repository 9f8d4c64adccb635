using System;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>
/// The ad network as the controllers speak to it. Each of its places has an id; ads are loaded, shown and told of by that.
/// What a network has no use for it leaves alone.
/// </summary>
public abstract class BaseMaxInterpreter
{
    /// <summary>Heard once the network has started.</summary>
    public Action? Initialized { get; set; }

    public AdEvents Banner { get; } = new();

    public AdEvents Interstitial { get; } = new();

    public AdEvents Rewarded { get; } = new();

    public abstract bool IsInitialized { get; }

    public virtual void SetHasUserConsent(bool consent)
    {
    }

    public virtual void SetSdkKey(string sdkKey)
    {
    }

    public virtual void SetMuted(bool muted)
    {
    }

    public abstract void InitializeSdk();

    public virtual void SetCreativeDebuggerEnabled(bool enabled)
    {
    }

    public virtual void SetVerboseLogging(bool enabled)
    {
    }

    public virtual void OpenTestPanel(Action<string> refused) => refused("The test network has no test screen");

    public virtual void SetExtraParameter(string key, string value)
    {
    }

    /// <summary>Tells one place something that only the network understands.</summary>
    public virtual void SetLocalExtraParameter(string adUnitIdentifier, string key, object value)
    {
    }

    /// <summary>Makes a banner in the middle of the lower edge, where it loads one ad after the other.</summary>
    public abstract void CreateBanner(string adUnitIdentifier, string placement);

    /// <summary>Makes it at a place of its own, counted from the upper left in units of the canvas.</summary>
    public virtual void CreateBanner(string adUnitIdentifier, float x, float y, string placement) => CreateBanner(adUnitIdentifier, placement);

    public virtual void SetBannerWidth(string adUnitIdentifier, int width)
    {
    }

    public virtual void SetBannerAutoRefresh(string adUnitIdentifier, bool enabled)
    {
    }

    public abstract void DestroyBanner(string adUnitIdentifier);

    public abstract void LoadBanner(string adUnitIdentifier);

    public abstract void ShowBanner(string adUnitIdentifier);

    public abstract void HideBanner(string adUnitIdentifier);

    public virtual void SetBannerExtraParameter(string adUnitIdentifier, string key, string value)
    {
    }

    public abstract bool IsInterstitialReady(string adUnitIdentifier);

    public abstract void LoadInterstitial(string adUnitIdentifier);

    public abstract void ShowInterstitial(string adUnitIdentifier, string placement);

    public virtual void SetInterstitialExtraParameter(string adUnitIdentifier, string key, string value)
    {
    }

    public abstract bool IsRewardedAdReady(string adUnitIdentifier);

    public abstract void LoadRewardedAd(string adUnitIdentifier);

    public abstract void ShowRewardedAd(string adUnitIdentifier, string placement);

    public virtual void SetRewardedAdExtraParameter(string adUnitIdentifier, string key, string value)
    {
    }
}
