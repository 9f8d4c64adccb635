/*
 * Restores in a single call: Controller.Restore lets the store tell of lasting purchases again,
 * and its answer decides the result for the callback.
 */
using System;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Asks the store for everything that the player owns.</summary>
sealed class MainPurchaserAndroid : BaseMainPurchaser
{
    public override void RestorePurchases(Action<RestorePurchasesResult>? callback)
    {
        Log.Info(Tag.IAP, "Started restoring purchases");
        UIElements.LoadingBlocker.Active = true;
        var hasAny = Controller.Restore();
        Log.Info(Tag.IAP, $"Purchase restoration result: {(hasAny ? "restored" : "nothing is owned")}");
        // Lowered before the callback, so that it runs with the screen free again.
        UIElements.LoadingBlocker.Active = false;
        callback.SafeInvoke(hasAny ? RestorePurchasesResult.Succeeded : RestorePurchasesResult.NothingToRestore);
    }
}
