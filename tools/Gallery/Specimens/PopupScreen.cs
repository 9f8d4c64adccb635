/*
 * Shows a gift popup over a game screen and lets its collect button bring up a notice. Build draws
 * the screen and opens a service context, whose installer registers a view source for each popup
 * and the two controllers. Gift opens itself in Initialize, and the end of its closing schedules
 * Initialize again, so it keeps coming back. Notice opens only from Gift's button.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>A popup over a level. Its button brings another popup over it; closed, it comes again after a moment.</summary>
sealed class PopupScreen : Specimen
{
    public override void Build(Ui ui)
    {
        GameScreen.Add(ui);
        ProgramServices.Open(new Popups());
    }

    sealed class Popups : ScriptableObjectInstaller
    {
        public override void Install(Context context)
        {
            context.RegisterFactory(GiftView.Template).To<IViewSource<GiftView>>();
            context.RegisterFactory(NoticeView.Template).To<IViewSource<NoticeView>>();
            context.Register<Notice>().FromNew();
            // NonLazy creates Gift although nothing asks for it, and that starts the chain. Notice
            // needs no such call, because Gift resolves it.
            context.Register<Gift>().FromNew().NonLazy();
        }
    }

    sealed class GiftView : Component
    {
        public static readonly Template<GiftView> Template = new("Gift", static (view, ui) =>
        {
            view.Transform.Fill();
            view.Card = ui.PopupCard(Sceneries.Lake, Localization.GetText("CongratsText"), height: 416);
            // From here on ui points into the card's content, so the positions below are relative
            // to the card and not to the screen.
            ui = view.Card.Content;
            ui.Text(Localization.GetText("ButterflyReadyText"), Lettering.Body).At(0, 43);
            view.Rewards = ui.StampRow(PopupCard.InnerWidth,
                (Icons.CoinsPile, "250", Vista.Dune), (Icons.Hint, "2", Vista.Lake), (Icons.Magnet, "1", Vista.Canyon)).At(0, -39);
            view.Collect = ui.PrimaryButton(Localization.GetText("CollectText")).At(0, -151);
        });

        public PopupCard Card { get; private set; } = null!;

        public StampRow Rewards { get; private set; } = null!;

        public Button Collect { get; private set; } = null!;
    }

    sealed class NoticeView : Component
    {
        public static readonly Template<NoticeView> Template = new("Notice", static (view, ui) =>
        {
            view.Transform.Fill();
            view.Card = ui.UtilityCard(Localization.GetText("NoAdsText"), height: 190);
            view.Card.Content.Text(Localization.GetText("ShopAdsGoneText"), Lettering.Body).At(0, 22);
            view.Yes = view.Card.Content.PrimaryButton(Localization.GetText("AllRightText")).At(0, -42);
        });

        public PopupCard Card { get; private set; } = null!;

        public Button Yes { get; private set; } = null!;
    }

    /// <summary>
    /// Holds what both popups have in common, so that each controller only names its screen and
    /// wires its buttons.
    /// </summary>
    abstract class Popup<TView> : BasePopupController<TView> where TView : class
    {
        protected override bool hasSafeArea => true;

        protected override bool hasFade => true;
    }

    sealed class Gift : Popup<GiftView>, IInitializable
    {
        [Resolve] readonly Notice _notice = null!;

        protected override string ScreenName => "gift";

        /// <summary>
        /// Serves the first opening and, as a callback, each later one. Handlers added here would
        /// pile up with every showing, so they are attached in Build.
        /// </summary>
        public void Initialize() => Open(forceOpen: true, queuePriority: 0);

        protected override void Build()
        {
            view.Card.CloseButton.ButtonClickEvent += Close;
            // The gift is not closed here, so it is still there when the notice goes away.
            view.Collect.ButtonClickEvent += () => _notice.Open(forceOpen: true, queuePriority: 0);
            viewOperator!.OnStartedOpening += () => view.Rewards.Land();
            // Counted from the end of the closing, so the popup is fully gone for 0.6 seconds
            // before it opens again.
            viewOperator.OnCompletedClosing += () => Tweens.Call(0.6, Initialize);
        }
    }

    sealed class Notice : Popup<NoticeView>
    {
        protected override string ScreenName => "notice";

        protected override void Build()
        {
            view.Card.CloseButton.ButtonClickEvent += Close;
            // Unlike the gift, the notice also closes on a tap on its Dim.
            view.Card.Dim.Tapped += Close;
            view.Yes.ButtonClickEvent += Close;
        }
    }
}
