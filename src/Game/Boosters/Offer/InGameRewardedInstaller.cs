/*
 * Puts the offer together in one context. The controller reaches timers, view and rewards through
 * IInGameRewardedSideEffects alone, which is why that class is registered under its interface. The
 * bridge is non-lazy because it acts on events and isn't waiting for a call.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;

namespace Velk.Boosters.Offer;

/// <summary>The offer of coins in a level.</summary>
public sealed class InGameRewardedInstaller : Installer
{
    public override void Install(Context context)
    {
        // Read once, at installation. The instance passed along holds the defaults: 15 seconds of
        // delay, 60 visible, 50 coins, from level 18.
        context.Register<InGameRewardedConfig>().FromInstance(RemoteConfigManager.GetJsonClass(RC.in_game_rewarded_config, new InGameRewardedConfig()));
        context.Register<InGameRewardedController>().FromNew().NonLazy();
        context.Register<InGameRewardedControllerBridge>().FromNew().NonLazy();
        context.Register<InGameRewardedSideEffects>().FromNew().To<IInGameRewardedSideEffects>();
        context.RegisterTimer<InGameRewardedEntryTimer>();
        context.RegisterTimer<InGameRewardedCountdownTimer>();
        context.Register<InGameRewardedViewController>().FromNew().NonLazy();
        context.RegisterPool<InGameRewardedView, InGameRewardedView.Pool>(InGameRewardedTemplate.Button).To<IViewSource<InGameRewardedView>>();
        context.Register<InGameRewardedAudioSource>().FromNew();
        context.Register<InGameRewardedAdmin>().FromNew().NonLazy();
    }
}
