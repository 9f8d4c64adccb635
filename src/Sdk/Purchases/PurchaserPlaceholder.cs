/*
 * Gives fixed answers and leaves the store calls empty. Purchaser picks it when buying is
 * unavailable or the store is not among those it handles. Since nothing here calls OnInitialized,
 * Initialized stays false, and BuyProduct of the base class ends with NotInitialized before it
 * would reach BuyProductInternal.
 */
using System;
using System.Collections.Generic;

namespace Tervin.Quassel.Monetization;

/// <summary>Answers in a build that sells nothing.</summary>
sealed class PurchaserPlaceholder : BasePurchaserController
{
    public override void RestorePurchases(Action<RestorePurchasesResult>? callback)
    {
    }

    public override string GetProductPriceString(string productId) => "Not Available";

    public override float GetProductPrice(string productId) => 0;

    public override bool IsProductPurchased(string productId) => false;

    public override IReadOnlyList<string> GetPurchasedProducts() => [];

    protected override void InitInternal()
    {
    }

    protected override void RegisterNewProductsInternal(IReadOnlyList<string> productIds)
    {
    }

    protected override void BuyProductInternal(string productId, Action<IAPAttemptResult>? callback)
    {
    }

    protected override bool IsProductAvailableInternal(string productId) => false;
}
