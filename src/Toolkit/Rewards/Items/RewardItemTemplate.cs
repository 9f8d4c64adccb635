/*
 * Assembles the stamp that shows a reward and the small piece that flies from it, and wires their
 * parts into the properties that RewardItem and its movements use. The icon, vista and amount
 * given here last until FillData sets those of the actual reward.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Rewards;

/// <summary>A reward as a postage stamp, and what flies off it.</summary>
public static class RewardItemTemplate
{
    public static readonly Template<RewardProjectileItem> Projectile = new("RewardProjectile", static (piece, ui) =>
    {
        piece.Transform.SizeDelta = new Vector2(36);
        piece.Icon = ui.Add<Picture>("Icon");
        piece.Icon.Transform.Fill();
        piece.Icon.IsHittable = false;
    });

    public static readonly Template<RewardItem> Stamp = new("RewardItem", static (item, ui) =>
    {
        item.Transform.SizeDelta = new Vector2(84, 102);
        item.Group = item.Add<Group>();
        item.Stamp = ui.Stamp(Icons.Coin, "", Vista.Dune);
        // The whole stamp pops on appearing, whereas a vanishing claim shrinks the icon alone and
        // leaves the stamp.
        item.Body = item.Stamp.Transform;
        item.IconImage = item.Stamp.Icon;
        item.AmountText = item.Stamp.Amount.Label;
        item.ProjectileTemplate = Projectile;
        item.ProjectilesHolder = ui.Inside("Projectiles").Parent.Transform;
        item.ProjectilesHolder.AnchoredPosition = new Vector2(0, 13);
        item.FloatAnimationModel = new FloatAnimationModel();
        item.ClaimingEffect = ui.In(item.Stamp).Add<Postmark>().At(11, -12).Object;
        // Kept off until a claim turns it on, as enabling it plays the fall.
        item.ClaimingEffect.Active = false;
    });
}
