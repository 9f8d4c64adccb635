/*
 * Declares a counted item, known as "endless_offer", without a maximum of its own.
 */
namespace Tervin.Trellan.Items;

public sealed class EndlessOfferProgressItem : GameItem;
