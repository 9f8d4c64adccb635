using Tervin.Engine;
using Tervin.Palvo.Animation;
using Tervin.Palvo.View;

namespace Tervin.Palvo.Example;

/// <summary>A popup over the board. The same movement opens and closes it, pushed by the progress of the view.</summary>
public sealed class PopupController : ViewController<PopupView, PopupModel>
{
    protected override bool hasFade => true;

    protected override void Build(PopupModel model)
    {
        view.Text.Text = model.Text;
        view.Close.ButtonClickEvent += Close;

        // The view stands already while it waits for its turn; nobody is to see it.
        view.Object.Active = false;
        viewOperator!.OnStartedOpening += () => view.Object.Active = true;

        var growth = new TweenWrapper(view.Card.ScaleTo(1, 1).With(Eases.OutBack).From(new(0.6f, 0.6f, 1)));
        viewOperator.OpeningDuration = 0.3f;
        viewOperator.ClosingDuration = 0.15f;
        viewOperator.WhileOpening += growth.GoToNormalized;
        viewOperator.WhileClosing += growth.GoToNormalized;
        viewOperator.OnCompletedClosing += growth.Dispose;
        viewOperator.OnCompletedClosing += model.WhenClosed;
    }
}
