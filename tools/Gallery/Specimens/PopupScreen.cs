using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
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
            context.Register<Gift>().FromNew().NonLazy();
        }
    }

    sealed class GiftView : Component
    {
        public static readonly Template<GiftView> Template = new("Gift", static (view, ui) =>
        {
            view.Transform.Fill();
            view.Card = ui.PopupCard(Sceneries.Lake, "Lake complete!", height: 416);
            ui = view.Card.Content;
            ui.Text("A little something for the road", Lettering.Body).At(0, 43);
            view.Rewards = ui.StampRow(PopupCard.InnerWidth,
                (Icons.CoinsPile, "250", Vista.Dune), (Icons.Hint, "2", Vista.Lake), (Icons.Magnet, "1", Vista.Canyon)).At(0, -39);
            view.Collect = ui.PrimaryButton("Collect").At(0, -151);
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
            view.Card = ui.UtilityCard("Are they mine?", height: 190);
            view.Card.Content.Text("All three. They wait in your bag.", Lettering.Body).At(0, 22);
            view.Yes = view.Card.Content.PrimaryButton("All right").At(0, -42);
        });

        public PopupCard Card { get; private set; } = null!;

        public Button Yes { get; private set; } = null!;
    }

    abstract class Popup<TView> : BasePopupController<TView> where TView : class
    {
        protected override bool hasSafeArea => true;

        protected override bool hasFade => true;
    }

    sealed class Gift : Popup<GiftView>, IInitializable
    {
        [Resolve] readonly Notice _notice = null!;

        protected override string ScreenName => "gift";

        public void Initialize() => Open(forceOpen: true, queuePriority: 0);

        protected override void Build()
        {
            view.Card.CloseButton.ButtonClickEvent += Close;
            view.Collect.ButtonClickEvent += () => _notice.Open(forceOpen: true, queuePriority: 0);
            viewOperator!.OnStartedOpening += () => view.Rewards.Land();
            viewOperator.OnCompletedClosing += () => Tweens.Call(0.6, Initialize);
        }
    }

    sealed class Notice : Popup<NoticeView>
    {
        protected override string ScreenName => "notice";

        protected override void Build()
        {
            view.Card.CloseButton.ButtonClickEvent += Close;
            view.Card.Dim.Tapped += Close;
            view.Yes.ButtonClickEvent += Close;
        }
    }
}
