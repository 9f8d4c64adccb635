using System;
using Tervin.Platform;

namespace Tervin.Quassel.Monetization;

/// <summary>What differs between the stores of the platforms: how purchases are restored.</summary>
abstract class BaseMainPurchaser
{
    protected MainPurchaser Controller { get; private set; } = null!;

    /// <summary>The store of this computer restores as the one on Android does.</summary>
    public static BaseMainPurchaser Create(MainPurchaser controller)
    {
        BaseMainPurchaser part = Device.Platform == DevicePlatform.IOS ? new MainPurchaserPlaceholder() : new MainPurchaserAndroid();
        part.Controller = controller;
        return part;
    }

    public abstract void RestorePurchases(Action<RestorePurchasesResult>? callback);
}
