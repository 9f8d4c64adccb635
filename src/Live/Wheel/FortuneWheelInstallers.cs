/*
 * Binds the fortune wheel in three layers. The project installer holds what outlives the menu:
 * config, saved state, notifications and the recorder of golden purchases. The menu installer adds
 * what both faces share, then opens one child context for the daily wheel and one for the golden
 * wheel, each filled by its own installer. FortuneWheelFeature names only the first two
 * installers; the faces are reached through AddFace. Objects that nothing else asks for are marked
 * NonLazy, or they would not be created.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Velk.Economy.Buttons;
using Velk.Fade;

namespace Velk.FortuneWheel;

/// <summary>Binds what is known of the wheel for the whole program.</summary>
public sealed class FortuneWheelProjectInstaller : Installer
{
    /// <summary>
    /// Whatever is bound here can be resolved in the menu and in both faces, but nothing here may
    /// depend on a menu binding.
    /// </summary>
    public override void Install(Context context)
    {
        // Read once, when the program is set up, and shared as a single instance; the built
        // default is handed along for the remote config to fall back on.
        context.Register<Config>().FromInstance(RemoteConfigManager.GetJsonClass(RC.fortune_wheel_v3, FortuneWheelDefaultConfig.Build()));
        context.RegisterTimer<FortuneWheelCountdownTimer>();
        // Before the state, whose periods may count coins and levels.
        context.Register<FinalInventoryAccessor>().FromNew().NonLazy();
        // One registration answers for the state manager and five interfaces, so the buttons and
        // both faces work on the same state. A further interface belongs in this chain; a
        // registration of its own would bring a second manager.
        context.Register<StateManager>().FromNew()
            .ToSelf().To<IRewardedButtonConfig>().To<IIAPButtonConfig>().To<Standard.IState>().To<Golden.IState>().To<IState>();
        context.Register<NotificationManager>().FromNew().NonLazy();
        context.Register<TestController>().FromNew().NonLazy();
        // Bound at project level, like the state manager, so that listeners in the menu and in
        // both faces share one event.
        context.RegisterEvent<PeriodResetEvent>();
        context.RegisterEvent<StateChangedEvent>();
        context.Register<FortuneWheelAdmin>().FromNew().NonLazy();
        // Bound here and not with the golden face, so that it exists outside the menu as well.
        context.Register<Golden.SpinPurchaseRecorder>().FromNew().NonLazy();
    }
}

/// <summary>Brings the wheel and its button into the menu.</summary>
public sealed class FortuneWheelInstaller : Installer
{
    /// <summary>
    /// The order counts: shared events, services and views first, then the two faces, then the
    /// button, and at the end the controller.
    /// </summary>
    public override void Install(Context context)
    {
        // The three spin events belong to the menu context, above the faces, so a spin on either
        // face can be followed from the menu.
        context.RegisterEvent<OpenedEvent>();
        context.RegisterEvent<SpinStartedEvent>();
        context.RegisterEvent<SpinCompletedEvent>();
        context.Register<ItemConfigProvider>().FromNew();
        context.Register<FortuneWheelAudioSource>().FromNew();
        // Both faces take the layout from here, as their contexts are children of this one.
        context.Register<LayoutController>().FromNew();
        context.RegisterPool(Layout.Template).To<IViewSource<Layout>>();
        context.RegisterPool(FadeView.Template).To<IViewSource<FadeView>>();
        // The type argument decides what the child context binds; the string only names its
        // template.
        AddFace<StandardFortuneWheelInstaller>(context, "StandardWheelContext");
        AddFace<GoldenFortuneWheelInstaller>(context, "GoldenWheelContext");
        // The button stands in the menu itself and belongs to neither face.
        context.Register<FortuneWheelMenuButtonViewController>().FromNew().NonLazy();
        context.RegisterPool(FortuneWheelMenuButtonView.Template).To<IViewSource<FortuneWheelMenuButtonView>>();
        // Last: it may open the wheel at once, and the faces must hear of it.
        context.Register<Controller>().FromNew().NonLazy();
    }

    /// <summary>Each face has a context of its own, so that a prize leaves the disc on which it was won.</summary>
    static void AddFace<TInstaller>(Context context, string name) where TInstaller : Installer =>
        context.RegisterContext().FromPrefab(new Template<Context>(name, static (own, _) => own.Installers.Add(typeof(TInstaller)))).WithParent(context.Transform);
}

/// <summary>Binds the daily face.</summary>
public sealed class StandardFortuneWheelInstaller : Installer
{
    /// <summary>
    /// Binds the parts of the disc from the outside inwards, then the button and the closing parts,
    /// and after them a view source for each template. A controller and its view source belong
    /// together: a new part needs both.
    /// </summary>
    public override void Install(Context context)
    {
        // Bound in both face installers on purpose: were these two registered in the menu, a
        // reward sent by one wheel would reach the other.
        context.RegisterEvent<DeliverSliceRewardCommand>();
        context.RegisterEvent<DeliverGiftBoxRewardEvent>();
        context.Register<Standard.CombinedViewController>().FromNew().NonLazy();
        // The rewarded button finds its callbacks through the interface, so the button's code
        // needs no knowledge of the wheel.
        context.Register<Standard.SpinController>().FromNew().ToSelf().To<IRewardedButtonCallbacks>().NonLazy();
        context.Register<RewardDeliveryController>().FromNew();
        // The outer frame needs no controller class of its own; the generic one is closed over its
        // view. The inner frame and the centre use the lit variant in the same way.
        context.Register<PartViewController<Standard.OuterFrameView>>().FromNew();
        context.Register<Standard.RotatorViewController>().FromNew();
        context.Register<LitPartViewController<Standard.InnerFrameView>>().FromNew();
        context.Register<LitPartViewController<Standard.CenterView>>().FromNew();
        // The countdown and the close button for a finished wheel exist only on this face.
        context.Register<Standard.CompletedCountdownViewController>().FromNew();
        context.Register<Standard.CompletedCloseButtonViewController>().FromNew();
        context.Register<Standard.RewardedSpinButtonViewController>().FromNew();
        context.Register<Standard.FadeViewController>().FromNew();
        context.RegisterPool(Standard.OuterFrameView.Template).To<IViewSource<Standard.OuterFrameView>>();
        context.RegisterPool(Standard.RotatorView.Template).To<IViewSource<Standard.RotatorView>>();
        context.RegisterPool(Standard.InnerFrameView.Template).To<IViewSource<Standard.InnerFrameView>>();
        context.RegisterPool(Standard.CenterView.Template).To<IViewSource<Standard.CenterView>>();
        context.RegisterPool(Standard.CompletedCountdownView.Template).To<IViewSource<Standard.CompletedCountdownView>>();
        context.RegisterPool(Standard.CompletedCloseButtonView.Template).To<IViewSource<Standard.CompletedCloseButtonView>>();
        // The button comes from a factory while the slot that holds it is pooled.
        context.RegisterFactory(Standard.RewardedSpinButtonView.Template).To<IViewSource<Standard.RewardedSpinButtonView>>();
        context.RegisterPool(Standard.RewardedSpinButtonView.Slot).To<IViewSource<RewardedButtonSlotView>>();
    }
}

/// <summary>Binds the golden face.</summary>
public sealed class GoldenFortuneWheelInstaller : Installer
{
    /// <summary>
    /// Follows the daily face, with three differences: a spin is bought and not earned by a
    /// rewarded button, an info button and its popup are added, and there are no parts for a
    /// completed wheel.
    /// </summary>
    public override void Install(Context context)
    {
        context.RegisterEvent<DeliverSliceRewardCommand>();
        context.RegisterEvent<DeliverGiftBoxRewardEvent>();
        context.Register<Golden.CombinedViewController>().FromNew().NonLazy();
        // Offered to the purchase button as its callbacks, as the daily controller is to the
        // rewarded one.
        context.Register<Golden.SpinController>().FromNew().ToSelf().To<IIAPButtonCallbacks>();
        context.Register<RewardDeliveryController>().FromNew();
        context.Register<PartViewController<Golden.OuterFrameView>>().FromNew();
        context.Register<Golden.RotatorViewController>().FromNew();
        // The inner frame and the centre use the plain part controller here, not the lit one of
        // the daily face.
        context.Register<PartViewController<Golden.InnerFrameView>>().FromNew();
        context.Register<PartViewController<Golden.CenterView>>().FromNew();
        context.Register<Golden.IAPSpinButtonViewController>().FromNew();
        context.Register<Golden.FadeViewController>().FromNew();
        context.Register<Golden.InfoButtonController>().FromNew();
        context.Register<Golden.InfoPopupController>().FromNew();
        context.RegisterPool(Golden.OuterFrameView.Template).To<IViewSource<Golden.OuterFrameView>>();
        context.RegisterPool(Golden.RotatorView.Template).To<IViewSource<Golden.RotatorView>>();
        context.RegisterPool(Golden.InnerFrameView.Template).To<IViewSource<Golden.InnerFrameView>>();
        context.RegisterPool(Golden.CenterView.Template).To<IViewSource<Golden.CenterView>>();
        context.RegisterFactory(Golden.IAPSpinButtonView.Template).To<IViewSource<Golden.IAPSpinButtonView>>();
        context.RegisterPool(Golden.InfoButton.Template).To<IViewSource<Golden.InfoButton>>();
        // Made by a factory, like the purchase button; the other views of this face come from
        // pools.
        context.RegisterFactory(Golden.InfoPopup.Template).To<IViewSource<Golden.InfoPopup>>();
    }
}
