/*
 * Tests the reusable button controllers for rewarded videos and purchases outside any real
 * feature. Installer registers a small Feature that serves as their configuration and receives
 * their callbacks, which it writes into Told in order. The tests open a controller, press its
 * view's button and compare that list.
 */
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Platform.Store;
using Tervin.Quassel.GameData;
using Velk.Desktop;
using Velk.Economy.Buttons;
using Xunit;

namespace Velk.Tests.Game.Economy;

public sealed class FeatureButtonTests
{
    [Fact]
    public void Something_can_be_had_for_nothing_first_and_then_costs_a_video()
    {
        using var program = new HeadlessProgram(Composition.Create());
        program.Host.Run(3);
        var feature = new SceneServices(typeof(Installer)).Get<Feature>();
        var button = Open(feature.Videos).Button;

        button.OnSubmit();
        program.Host.Run(1);
        // Nothing has been had yet and one reward is free, so the first press succeeds without a
        // video.
        Assert.Equal(["click", "begins", "had True"], feature.Told);
        Assert.False(Scenes.Find<RewardedButtonView>()!.Object.AllInChildren<RewardedButtonSlotView>()[0].IsFilled);

        button.OnSubmit();
        program.Host.Run(1);
        // The free reward is used up, so a second after the next press there must still be only
        // one success.
        Assert.Single(feature.Told, "had True");
    }

    [Fact]
    public void What_was_paid_for_is_handed_over_with_the_next_tap()
    {
        using var program = new HeadlessProgram(Composition.Create());
        program.Host.Run(3);
        // The customer answers within the call, so the purchase is complete when OnSubmit returns
        // and no frames have to pass.
        LocalStore.Customer = static (_, answered) => answered(StoreAnswer.Buy);
        var feature = new SceneServices(typeof(Installer)).Get<Feature>();
        var button = Open(feature.Sale).Button;

        button.OnSubmit();
        Assert.Equal(["click", "paid True"], feature.Told);
        button.OnSubmit();
        // AutoDeliver is false, so the paid item waits for another tap, which delivers it and does
        // not buy again.
        Assert.Equal(["click", "paid True", "click", "delivered"], feature.Told);
    }

    static RewardedButtonView Open(VideoButton videos)
    {
        // The view is looked up in the scene right after Open, with no frame in between, so
        // opening must create it at once.
        videos.Open(new ViewModel(forceOpen: true, queuePriority: 0));
        return Scenes.Find<RewardedButtonView>()!;
    }

    static IAPButtonView Open(SaleButton sale)
    {
        sale.Open(new ViewModel(forceOpen: true, queuePriority: 0));
        return Scenes.Find<IAPButtonView>()!;
    }

    sealed class VideoButton : RewardedButtonViewController<RewardedButtonView, ViewModel>;

    sealed class SaleButton : IAPButtonViewController<IAPButtonView, ViewModel>;

    /// <summary>
    /// One object plays both roles for both controllers, so clicks and results end up in a single
    /// ordered list.
    /// </summary>
    sealed class Feature : IRewardedButtonConfig, IRewardedButtonCallbacks, IIAPButtonConfig, IIAPButtonCallbacks
    {
        [Resolve] public readonly VideoButton Videos = null!;
        [Resolve] public readonly SaleButton Sale = null!;

        int _had;

        public List<string> Told { get; } = [];

        public bool IsInterstitialIncluded => false;

        public bool AutoDeliver => false;

        public bool PendingDelivery { get; set; }

        public int GetFreeRewardCount() => 1;

        public int GetTotalRewardCount() => 2;

        /// <summary>
        /// The controller reads this back to tell free rewards from those that cost a video: at 0
        /// the one free reward is left, at 1 it is gone.
        /// </summary>
        public int GetWatchedCount() => _had;

        public ScreenInternal GetScreenName() => new("Wheel");

        public string GetProductId() => "velk.goldenspin";

        public void OnButtonClick() => Told.Add("click");

        public void OnButtonClickWithLoad() => Told.Add("begins");

        public void OnButtonClickBeforeLoad() => Told.Add("waits");

        public void OnRewardedVideoAttempt(bool success)
        {
            // A failed attempt is noted but does not use up a reward.
            _had += success ? 1 : 0;
            Told.Add($"had {success}");
        }

        public void OnIAPAttempt(bool success) => Told.Add($"paid {success}");

        public void OnItemDelivered()
        {
            // Left set, the flag would keep marking the item as still to be delivered.
            PendingDelivery = false;
            Told.Add("delivered");
        }
    }

    sealed class Installer : Tervin.Palvo.ServiceLocator.Installer
    {
        public override void Install(Context context)
        {
            // Registered as itself and under its four interfaces, so that the test reads the same
            // Told list the controllers write to.
            context.Register<Feature>().FromNew()
                .ToSelf().To<IRewardedButtonConfig>().To<IRewardedButtonCallbacks>().To<IIAPButtonConfig>().To<IIAPButtonCallbacks>();
            context.Register<VideoButton>().FromNew();
            context.Register<SaleButton>().FromNew();
            // The views are built in code from templates, so no scene has to contain them.
            context.RegisterFactory(new Template<RewardedButtonView>("Video", static (view, ui) => view.Draw(ui))).To<IViewSource<RewardedButtonView>>();
            context.RegisterFactory(new Template<RewardedButtonSlotView>("Slot", static (slot, _) => slot.Light = slot.Add<Group>())).To<IViewSource<RewardedButtonSlotView>>();
            context.RegisterFactory(new Template<IAPButtonView>("Sale", static (view, ui) => view.Draw(ui))).To<IViewSource<IAPButtonView>>();
        }
    }
}
