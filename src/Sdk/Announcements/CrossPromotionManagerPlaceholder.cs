/*
 * Stands in with no store page and no installed program, so each listed program has the status
 * NotInstalled.
 */
namespace Tervin.Quassel.Monetization;

/// <summary>Knows of no other program.</summary>
sealed class CrossPromotionManagerPlaceholder : BaseCrossPromotionManager
{
    public override void ShowPopup(string appBundleId)
    {
    }

    protected override bool IsAppInstalled(string appId) => false;
}
