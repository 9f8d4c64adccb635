using System.Collections.Generic;

namespace Tervin.Quassel.Tools;

// What of the SDK itself goes with the player to other computers.
abstract partial class BaseUserDataSynchronizer
{
    internal static OrderedDictionary<string, KeyConfig> GetQuasselPlayerPrefConfigs() => new()
    {
        ["QZL.UserProperties"] = new(DataType.String, UpdatePriority.Secondary),
        ["QZL.ExtraProperties"] = new(DataType.String, UpdatePriority.Secondary),
        ["QZL.ImpressionCount.Banner"] = new(DataType.Int, UpdatePriority.Secondary),
        ["QZL.ImpressionCount.Inter"] = new(DataType.Int, UpdatePriority.Secondary),
        ["QZL.ImpressionCount.Rewarded"] = new(DataType.Int, UpdatePriority.Secondary),
        ["QZL.TotalMoneySpent"] = new(DataType.Float, UpdatePriority.Secondary),
        ["QZL.AdRevenue.Banner"] = new(DataType.Float, UpdatePriority.Secondary),
        ["QZL.AdRevenue.Inter"] = new(DataType.Float, UpdatePriority.Secondary),
        ["QZL.AdRevenue.Rewarded"] = new(DataType.Float, UpdatePriority.Secondary),
        ["QZL.IAP.LastPurchase"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.IAP.PurchaseCount"] = new(DataType.Int, UpdatePriority.Primary),
        ["QZL.ExpiredSubscriptions"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.SessionCount"] = new(DataType.Int, UpdatePriority.Primary),
        ["QZL.ActiveDayCount"] = new(DataType.Int, UpdatePriority.Primary),
        ["QZL.LastUserDay"] = new(DataType.Int, UpdatePriority.Primary),
        ["QZL.FirstOpen"] = new(DataType.String, UpdatePriority.Secondary),
        ["QZL.Group"] = new(DataType.Int, UpdatePriority.Secondary),
        ["QZL.Progress"] = new(DataType.Int, UpdatePriority.Primary),
        ["QZL.CrossPromotionRewards"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.TempNoAds"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.TmpPro"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.Reengagement.LastSeen"] = new(DataType.String, UpdatePriority.Primary),
        ["QZL.Reengagement.LastGrant"] = new(DataType.String, UpdatePriority.Primary),
    };
}
