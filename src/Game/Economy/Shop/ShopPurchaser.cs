using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Rewards;

namespace Velk.Economy.Shop;

/// <summary>Sells a product of the catalogue, and shows its goods when they are paid for.</summary>
public sealed class ShopPurchaser
{
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly IAPAttemptRegistry _attempts = null!;
    [Resolve] readonly NoConnectionPopupController _noConnection = null!;
    [Resolve] readonly SimplePopupController _notice = null!;
    [Resolve] readonly PurchaseNotice _failures = null!;
    [Resolve] readonly UIAudioSource _audio = null!;
    [Resolve] readonly MonetizationAudioSource _offers = null!;

    /// <param name="config">The product.</param>
    /// <param name="whenBought">Hears of a purchase that went through; the player has the goods already.</param>
    public void Buy(IAPConfig config, Action? whenBought = null)
    {
        if (!ConnectionListener.Reachable)
        {
            _noConnection.Open(new SimplePopupModel());
            return;
        }
        _attempts.MarkAttempt(config.ProductId);
        Purchaser.BuyProduct(config.ProductId, result =>
        {
            if (result == IAPAttemptResult.DuplicateTransaction && Purchaser.IsProductPurchased(config.ProductId))
            {
                // The game has forgotten it, as after a new installation. Nobody pays twice for what lasts.
                Purchaser.RestorePurchases(null);
                _notice.Open(new SimplePopupModel(Localization.GetText("ShopOwnedText")));
                whenBought?.Invoke();
                return;
            }
            if (result != IAPAttemptResult.Succeeded)
            {
                _failures.Explain(result);
                return;
            }
            _offers.PlayPurchaseComplete();
            Present(PurchasedGoods.Of([config]), null);
            // An end to something cannot be seen, and who plays without sound should know that it worked.
            if (config.HasNoAds)
                _notice.Open(new SimplePopupModel(Localization.GetText("ShopAdsGoneText")));
            whenBought?.Invoke();
        });
    }

    /// <summary>Shows goods that the player has.</summary>
    /// <param name="goods">Sums of each kind.</param>
    /// <param name="onShown">The player has seen them; may be told twice.</param>
    internal void Present(IReadOnlyList<(RewardType Type, int Count)> goods, Action? onShown)
    {
        if (goods.Count == 0)
            return;
        _audio.PlayCoinGained();
        _rewards.OpenRewardsPopup(new RewardClaimPopupModel
        {
            HeaderText = Localization.GetText("CongratsText"),
            RewardItems = [.. goods.Select(item => _rewards.CreateRewardItemData(item.Type, item.Count))],
            OnClaim = onShown,
            // While another popup is open the goods arrive without one, and are done with all the same.
            OnClose = onShown,
            OnChunkDelivered = _rewards.Deliver,
        });
    }
}
