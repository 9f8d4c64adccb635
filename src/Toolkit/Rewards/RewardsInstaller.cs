/*
 * Sets up a context for everything that gives and shows rewards. A host calls AddTo, which
 * registers that context and exposes the data, the controller, the holders and the gift box
 * factories; Install binds these and what stays inside, such as the popup controllers and their
 * view factories. Features therefore reach the popups through RewardsController.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Rewards;

/// <summary>Binds the one way of giving, which all features share. Its popups belong to no scene.</summary>
public sealed class RewardsInstaller : Installer
{
    /// <summary>Gives a context the rewards, which live in one of their own.</summary>
    public static void AddTo(Context context) => context.RegisterViewer<RewardsInstaller>("RewardsContext", DrawingOrders.Rewards)
        .Expose<RewardsData>()
        .Expose<RewardsController>()
        .Expose<RewardHolderManager>()
        .Expose<GiftBox.RedFactory>()
        .Expose<GiftBox.PurpleFactory>()
        .Expose<GiftBox.BlueFactory>()
        .Expose<GiftBox.DarkBlueFactory>()
        .Expose<GiftBox.RedStaticFactory>()
        .Expose<GiftBox.PurpleStaticFactory>()
        .Expose<GiftBox.BlueStaticFactory>()
        .Expose<GiftBox.DarkBlueStaticFactory>();

    /// <summary>
    /// What AddTo exposes has to be bound here, so a new shared type needs a line in both places.
    /// RewardsPalvoAdmin is NonLazy since none of the other bindings asks for it.
    /// </summary>
    public override void Install(Context context)
    {
        context.Register<RewardsData>().FromInstance(RewardRows.Create);
        context.Register<RewardsController>().FromNew().NonLazy();
        context.Register<RewardPopupViewController>().FromNew().NonLazy();
        context.Register<GiftPopupViewController>().FromNew().NonLazy();
        context.Register<RewardHolderManager>().FromNew();
        context.Register<RewardsPalvoAdmin>().FromNew().NonLazy();
        // The popup factories are also bound as view sources of their view type; the gift box
        // factories below are asked for by their own class.
        context.RegisterFactory<RewardPopupView, RewardPopupViewFactory>(RewardPopupTemplates.Rewards).To<IViewSource<RewardPopupView>>();
        context.RegisterFactory<GiftPopupView, GiftPopupViewFactory>(RewardPopupTemplates.Gift).To<IViewSource<GiftPopupView>>();
        // Four factories make the same GiftBox type, so the factory class alone tells the colours
        // apart.
        context.RegisterFactory<GiftBox, GiftBox.RedFactory>(GiftBoxTemplates.Red);
        context.RegisterFactory<GiftBox, GiftBox.PurpleFactory>(GiftBoxTemplates.Purple);
        context.RegisterFactory<GiftBox, GiftBox.BlueFactory>(GiftBoxTemplates.Blue);
        context.RegisterFactory<GiftBox, GiftBox.DarkBlueFactory>(GiftBoxTemplates.DarkBlue);
        // The still ones yield a plain Picture, not a GiftBox that can be opened.
        context.RegisterFactory<Picture, GiftBox.RedStaticFactory>(GiftBoxTemplates.RedStill);
        context.RegisterFactory<Picture, GiftBox.PurpleStaticFactory>(GiftBoxTemplates.PurpleStill);
        context.RegisterFactory<Picture, GiftBox.BlueStaticFactory>(GiftBoxTemplates.BlueStill);
        context.RegisterFactory<Picture, GiftBox.DarkBlueStaticFactory>(GiftBoxTemplates.DarkBlueStill);
    }
}
