using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Leads to our other programs, and rewards once whoever has tried one.</summary>
public static class CrossPromotionManager
{
    static BaseCrossPromotionManager? _instance;

    static CrossPromotionManager() => App.Ended += static () => _instance = null;

    static BaseCrossPromotionManager Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseCrossPromotionManager>();

    public static List<CrossPromotionItem> GetCrossPromotionList() => Instance.GetCrossPromotionList();

    /// <summary>Opens the program's page in the store.</summary>
    public static void ShowDownloadPopup(string appBundleId) => Instance.ShowPopup(appBundleId);

    public static void CollectReward(string appBundleId) => Instance.CollectReward(appBundleId);

    /// <summary>The rewards there are; each program always has the same one of them.</summary>
    public static void SetPromotionActions(List<CrossPromotionAction> actions) => Instance.SetActions(actions);
}
