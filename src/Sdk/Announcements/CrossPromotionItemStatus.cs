/*
 * Tells apart the three states a promoted program's row can show.
 */
namespace Tervin.Quassel.Monetization;

public enum CrossPromotionItemStatus
{
    NotInstalled = 0,
    InstalledButNotCollected = 1,
    Collected = 2,
}
