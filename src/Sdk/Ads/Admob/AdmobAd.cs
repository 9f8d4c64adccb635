using System;

namespace Tervin.Quassel.Monetization.Admob;

/// <summary>One loaded ad of the network, which tells on any thread what becomes of it.</summary>
sealed class AdmobAd(string adUnit, bool hasReward, double revenue)
{
    bool _isUsed;

    /// <summary>Millionths of the currency, the currency, and how exact that is.</summary>
    public event Action<long, string, string>? Paid;

    public event Action? Clicked;

    public event Action? Opened;

    public event Action? Closed;

    public event Action<string?>? FailedToShow;

    public AdmobResponse Response { get; } = AdmobSdk.ResponseFor(adUnit, revenue);

    public bool CanShow => !_isUsed;

    public void Show(Action? rewarded = null)
    {
        _isUsed = true;
        if (!TestAds.Show(hasReward, Close))
        {
            AdmobSdk.CallBack(() => FailedToShow?.Invoke("It cannot be shown"));
            return;
        }
        AdmobSdk.CallBack(() =>
        {
            Opened?.Invoke();
            Paid?.Invoke((long)Math.Round(revenue * 1_000_000), "USD", "Precise");
        });

        void Close(bool wasWatched) => AdmobSdk.CallBack(() =>
        {
            if (hasReward && wasWatched)
                rewarded?.Invoke();
            Closed?.Invoke();
        });
    }

    /// <summary>Tells nothing any more.</summary>
    public void Destroy()
    {
        _isUsed = true;
        Paid = null;
        Clicked = Opened = Closed = null;
        FailedToShow = null;
    }

    internal void Click() => AdmobSdk.CallBack(() => Clicked?.Invoke());
}
