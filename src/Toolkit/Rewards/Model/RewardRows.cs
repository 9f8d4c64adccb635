/*
 * Lists, for each kind of reward, its icon, its vista, the way it is claimed and how its count is
 * written. Create loads the icons and builds a new table on each call.
 */
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Rewards;

/// <summary>What every kind of reward looks like.</summary>
public static class RewardRows
{
    /// <summary>
    /// The coin shows a pile but has a single coin as its piece. The double trail is counted in
    /// minutes, so a count of 120 reads as two hours.
    /// </summary>
    public static RewardsData Create() => new(
        Row(RewardType.Coin, Icons.CoinsPile, Vista.Dune, ClaimAnimType.Projectile) with { Piece = Icons.Load(Icons.Coin) },
        Row(RewardType.Voyage, Icons.Xp, Vista.Meadow, ClaimAnimType.Projectile, TextFormatType.Experience),
        Row(RewardType.Hint, Icons.Hint, Vista.Lake, ClaimAnimType.Projectile),
        Row(RewardType.Magnet, Icons.Magnet, Vista.Canyon, ClaimAnimType.Projectile),
        Row(RewardType.Fireworks, Icons.Fireworks, Vista.Dusk, ClaimAnimType.Projectile),
        Row(RewardType.TimedDoubleTrail, Icons.Trail, Vista.Dune, ClaimAnimType.Vanishing, TextFormatType.Minutes),
        Row(RewardType.EndlessOffer, Icons.Whistle, Vista.Canyon, ClaimAnimType.Projectile),
        Row(RewardType.ProOffer, Icons.Club, Vista.Dusk, ClaimAnimType.Vanishing, TextFormatType.None));

    static RewardData Row(RewardType type, string icon, Vista vista, ClaimAnimType claim, TextFormatType text = TextFormatType.Number) =>
        new(type, Icons.Load(icon), claim, text) { Vista = vista };
}
