/*
 * Reports at once that there is nothing to restore, without using Controller;
 * BaseMainPurchaser.Create picks it on iOS.
 */
using System;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>For stores that restore by themselves.</summary>
sealed class MainPurchaserPlaceholder : BaseMainPurchaser
{
    public override void RestorePurchases(Action<RestorePurchasesResult>? callback) => callback.SafeInvoke(RestorePurchasesResult.NothingToRestore);
}
