using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Rewards;

/// <summary>Binds the one way of giving, which all features share.</summary>
public sealed class RewardsInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<RewardsData>().FromInstance(new RewardsData(
            Row(RewardType.Coin, Icons.CoinsPile, ClaimAnimType.Projectile),
            Row(RewardType.Voyage, Icons.Xp, ClaimAnimType.Projectile, TextFormatType.Experience),
            Row(RewardType.Hint, Icons.Hint, ClaimAnimType.Projectile),
            Row(RewardType.Magnet, Icons.Magnet, ClaimAnimType.Projectile),
            Row(RewardType.Fireworks, Icons.Fireworks, ClaimAnimType.Projectile),
            Row(RewardType.TimedDoubleTrail, Icons.Trail, ClaimAnimType.Vanishing, TextFormatType.Minutes),
            Row(RewardType.EndlessOffer, Icons.Whistle, ClaimAnimType.Projectile),
            Row(RewardType.ProOffer, Icons.Club, ClaimAnimType.Vanishing, TextFormatType.None)));
        context.Register<RewardsController>().FromNew().NonLazy();
    }

    static RewardData Row(RewardType type, string icon, ClaimAnimType claim, TextFormatType text = TextFormatType.Number) =>
        new(type, Icons.Load(icon), claim, text);
}
