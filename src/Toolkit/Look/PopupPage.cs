using Tervin.Engine;
using Tervin.Trellan.Layouts;

namespace Tervin.Trellan.Look;

/// <summary>The stage of a popup: the dimmed screen, and on it whatever the popup consists of. It comes and goes like all others.</summary>
public sealed class PopupPage : Component
{
    public Dim Dim { get; private set; } = null!;

    /// <summary>The hand for what the popup shows.</summary>
    public Ui Content { get; private set; }

    internal static PopupPage Add(Ui ui, float width, float height)
    {
        var popup = ui.Add<PopupPage>();
        popup.Transform.Fill();
        ui = ui.In(popup);
        popup.Dim = Dim.Add(ui);
        popup.Content = CardStage.Add(ui).Inside("Page");
        var page = popup.Content.Parent.Transform.Pin(new(0.5f), new(0, 4), new(width, height));
        page.Turns = true;
        Move(popup, popup.Dim, page);
        return popup;
    }

    /// <summary>Lets the screen darken and the popup rise to its place.</summary>
    internal static void Move(Component popup, Dim dim, Transform content)
    {
        var animation = popup.Add<AnimatedView>();
        animation.OpeningDuration = Moves.PopupIn;
        animation.ClosingDuration = Moves.PopupOut;
        animation.Ease = Moves.PopupLanding;
        animation.Items.Add(new() { Target = dim.Transform, Duration = Moves.PopupIn });
        animation.Items.Add(new()
        {
            Target = content,
            Duration = Moves.PopupIn,
            Direction = Direction.Down,
            BaseDistanceOverride = 24,
            StartScale = 0.94f,
        });
    }
}
