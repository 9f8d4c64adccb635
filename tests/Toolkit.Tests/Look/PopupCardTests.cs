/*
 * Follows a card through the life of the popup that holds it, with a second popup waiting in the
 * queue. The constructor registers both controllers in a test scene, and the view's template
 * builds the card. Build then ties the card to the view's operator and its close button to Close,
 * so one tap sets off the whole way out.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Velk.Tests.Framework;
using Xunit;

namespace Velk.Tests.Toolkit.Look;

public sealed class PopupCardTests : IDisposable
{
    /// <summary>
    /// Made before the constructor's body runs, as the scene registers these very instances and the
    /// tests go on to open them.
    /// </summary>
    readonly Popup _first = new();
    readonly Popup _second = new();
    readonly TestProgram _program;

    public PopupCardTests() => _program = new TestProgram(scene: context =>
    {
        context.HasViewer = true;
        context.ViewerProperties = new ViewerProperties { renderSpace = RenderSpace.Overlay };
        context.RegisterFactory(PopupView.Template).To<IViewSource<PopupView>>();
        context.Register<Popup>("first").FromInstance(_first).NonLazy();
        context.Register<Popup>("second").FromInstance(_second).NonLazy();
    });

    public void Dispose() => _program.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(0.1)]   // closed while it is still opening
    public void A_card_comes_and_goes_with_its_view_and_hides_until_its_turn(double seconds)
    {
        // Neither forces itself open, so the second waits. Its view exists already, but its card
        // is inactive.
        _first.Open(forceOpen: false, queuePriority: 0);
        _second.Open(forceOpen: false, queuePriority: 0);
        _program.Host.Run(seconds);
        var card = _first.Card;
        Assert.Equal((true, false), (card.Object.Active, _second.Card.Object.Active));

        _program.Host.Tap(card.CloseButton);
        // The two runs stand on either side of the closing time: at 0.7 of it the card must still
        // be there, at 1.2 it must be gone and the second one shown.
        _program.Host.Run(Moves.PopupOut * 0.7);
        Assert.True(card.Exists());
        _program.Host.Run(Moves.PopupOut * 0.5);
        Assert.False(card.Exists());
        Assert.True(_second.Card.Object.Active);
    }

    sealed class PopupView : Component
    {
        public static readonly Template<PopupView> Template = new("Popup", static (view, ui) =>
        {
            view.Transform.Fill();
            view.Card = ui.PopupCard(Sceneries.Lake, "Lake complete!", height: 300);
        });

        public PopupCard Card { get; private set; } = null!;
    }

    sealed class Popup : ViewController<PopupView>
    {
        public PopupCard Card => view.Card;

        protected override bool hasSafeArea => false;

        protected override bool hasFade => true;

        protected override bool affectedByBanner => false;

        protected override void Build()
        {
            // Without this tie the card would not share the coming and going of its view.
            view.Card.GoWith(viewOperator!);
            view.Card.CloseButton.ButtonClickEvent += Close;
        }
    }
}
