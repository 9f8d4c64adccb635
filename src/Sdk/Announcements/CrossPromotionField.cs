/*
 * Fills one row of the list from a CrossPromotionItem and passes its button presses on to
 * CrossPromotionManager. Show with an item has to come first, because it sets the bundle id that
 * Download and Collect send along.
 */
using Tervin.Engine;

namespace Tervin.Quassel.Monetization;

/// <summary>A row about another program of ours. Its template sets the pieces, and its two buttons call the methods of their names.</summary>
public sealed class CrossPromotionField : Component
{
    string _bundleId = "";

    public Picture iconImage = null!;
    public Label titleText = null!;
    public Label rewardText = null!;
    public SceneObject downloadButtonObject = null!;
    public SceneObject collectButtonObject = null!;
    public SceneObject itemCollectedSign = null!;

    public void Download() => CrossPromotionManager.ShowDownloadPopup(_bundleId);

    public void Collect()
    {
        // The row turns to collected whether or not the manager paid, which is right in both
        // cases: a refusal means that the reward was collected before.
        CrossPromotionManager.CollectReward(_bundleId);
        Show(CrossPromotionItemStatus.Collected);
    }

    internal void Show(CrossPromotionItem item)
    {
        _bundleId = item.BundleId;
        iconImage.Source = item.Icon;
        titleText.Text = item.Name;
        rewardText.Text = item.RewardText;
        Show(item.Status);
    }

    void Show(CrossPromotionItemStatus status)
    {
        downloadButtonObject.Active = status == CrossPromotionItemStatus.NotInstalled;
        collectButtonObject.Active = status == CrossPromotionItemStatus.InstalledButNotCollected;
        itemCollectedSign.Active = status == CrossPromotionItemStatus.Collected;
    }
}
