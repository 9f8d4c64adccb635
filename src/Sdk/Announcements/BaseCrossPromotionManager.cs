/*
 * Builds the list of the other programs with their install and reward state, and pays for each
 * program at most once. GetCrossPromotionList reads the programs from QuasselData and asks the
 * subclass, through IsAppInstalled, what is on the device. CollectReward notes the program in
 * Preferences and then runs the action that ActionFor picks, the same lookup that supplied the
 * text in the list.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Knows our other programs and who has been rewarded for them.</summary>
abstract class BaseCrossPromotionManager
{
    const string COLLECTED_REWARDS_KEY = "QZL.CrossPromotionRewards";

    static readonly CrossPromotionAction Nothing = new("", null);

    List<CrossPromotionAction> _actions = [];

    public abstract void ShowPopup(string appBundleId);

    protected abstract bool IsAppInstalled(string appId);

    /// <summary>
    /// Order and number matter: ActionFor takes the id's number modulo the count, so -7 with three
    /// actions gives index 1, and a list of another length can give the program another reward.
    /// </summary>
    public void SetActions(List<CrossPromotionAction> actions) => _actions = actions;

    public List<CrossPromotionItem> GetCrossPromotionList()
    {
        var items = new List<CrossPromotionItem>();
        if (QuasselData.Instance.AllAppRelatedIds is not { Length: > 0 } apps)
        {
            Log.Error(Tag.CROSSPROMO, "App related ids are not set");
            return items;
        }
        foreach (var app in apps)
        {
            var id = Device.Platform == DevicePlatform.Android ? app.androidBundleId : app.iOSbundleId;
            // The icon is looked up by the iOS id on Android, too.
            items.Add(new CrossPromotionItem(
                id, app.appName, ActionFor(id).ActionText, ResourceData.Instance.AppIconData.GetValueOrDefault(app.iOSbundleId), StatusOf(id)));
        }
        return items;
    }

    public void CollectReward(string appBundleId)
    {
        if (IsCollected(appBundleId))
        {
            Log.Warning(Tag.CROSSPROMO, "Reward already collected for " + appBundleId);
            return;
        }
        // Stored and saved before the reward is granted, so an action that throws cannot be
        // collected again.
        Preferences.Set(COLLECTED_REWARDS_KEY, $"{Preferences.GetText(COLLECTED_REWARDS_KEY)}{appBundleId},");
        Preferences.Save();
        ActionFor(appBundleId).Action.SafeInvoke();
    }

    static bool IsCollected(string appId) => Array.IndexOf(Preferences.GetText(COLLECTED_REWARDS_KEY).Split(','), appId) >= 0;

    CrossPromotionItemStatus StatusOf(string appId)
    {
        if (!IsAppInstalled(appId))
            return CrossPromotionItemStatus.NotInstalled;
        return IsCollected(appId) ? CrossPromotionItemStatus.Collected : CrossPromotionItemStatus.InstalledButNotCollected;
    }

    // As a long, because the smallest int has no positive counterpart.
    CrossPromotionAction ActionFor(string appId) =>
        _actions.Count == 0 ? Nothing : _actions[(int)(Math.Abs((long)NotificationManager.IdOf(appId)) % _actions.Count)];
}
