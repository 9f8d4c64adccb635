using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Look;

/// <summary>A popup over a dimmed screen. All share its head: the picture of a place, and the title across its lower edge.</summary>
public sealed class PopupCard : Component
{
    const float Width = 319;
    const float Inset = 10;

    Shape _dim = null!;
    Group _group = null!;
    Block _card = null!;

    /// <summary>The inner width, for wells and bars.</summary>
    public const float InnerWidth = Width - 2 * Inset;

    public Caption Title { get; private set; } = null!;

    /// <summary>Sits on the corner.</summary>
    public Button CloseButton { get; private set; } = null!;

    /// <summary>The hand for what lies on the card.</summary>
    public Ui Content => new(_card.Object);

    /// <summary>The screen darkens and the card rises to its place.</summary>
    public Sequence Open()
    {
        Tweens.Kill(Object, complete: true);
        Object.Active = true;
        _dim.FadeTo(Palette.Dim.A, Moves.PopupOut).From(0);
        return _card.Transform.RiseIn(_group);
    }

    /// <summary>The card goes the way it came, and the popup is hidden.</summary>
    public Sequence Close()
    {
        Tweens.Kill(Object, complete: true);
        _dim.FadeTo(0, Moves.PopupOut);
        return _card.Transform.SinkOut(_group).Call(() => Object.Active = false);
    }

    /// <summary>For a popup that a view controller opens: the card comes and goes with its view, and hides while that waits for its turn.</summary>
    public void GoWith(ViewOperator opening)
    {
        Object.Active = false;
        opening.OpeningDuration = Moves.PopupIn;
        opening.OnStartedOpening += () => Open();
        opening.OnStartedClosing += () =>
        {
            // A view that is closed half open would be gone in half the time, and the card cut off on its way.
            opening.ClosingDuration = Moves.PopupOut / opening.Progress;
            Close();
        };
    }

    internal static PopupCard Add(Ui ui, string scenery, string title, float height)
    {
        var popup = ui.Add<PopupCard>();
        popup.Transform.Fill();
        ui = new Ui(popup.Object);
        popup._dim = ui.Form(Palette.Dim, 0, 0);
        popup._dim.Transform.Fill();
        // Just above the middle, where the eye expects it.
        popup._card = ui.Card(Width, height).At(0, 7.5f);
        popup._group = popup._card.Add<Group>();
        ui = popup.Content;
        ui.Postcard(scenery).At(Corner.Top, 0, -Inset - 56);
        popup.Title = ui.NamePlate(title).At(Corner.Top, 0, -Inset - 112);
        popup.CloseButton = ui.RoundButton(Icons.Close, 36, 20).At(Corner.TopRight, -12, -12);
        return popup;
    }
}
