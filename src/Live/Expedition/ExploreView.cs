using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Scrolling;
using Tervin.Trellan.Texts;

namespace Velk.Expedition;

/// <summary>The map: a list of countries, as long as the window lets it be.</summary>
public sealed class ExploreView : Component
{
    /// <summary>Seconds in which a card or a place opens and closes.</summary>
    public const float EXPAND_DURATION = 0.3f;

    /// <summary>What is free above and below the card, its title included.</summary>
    const float Air = 127;

    public static readonly Template<ExploreView> Template = new(nameof(ExploreView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.UtilityCard("", Screen.Reference.Y - Air);
        view.Card.Title.Label.SetLocalized("ExpeditionText");
        view.Card.Content.Parent.Transform.AnchoredPosition = new(0, -12.5f);
        var frame = view.Card.Content.Inside("Frame").Parent.Transform.Fill();
        frame.OffsetMin = new(0, 10);
        frame.OffsetMax = new(0, -36);
        view.List = new Ui(frame.Object).Build<DynamicScroll>("List", static (list, _) =>
        {
            list.Transform.Fill();
            list.Add<Clip>().Radius = 16;
        });
        view.Display = ExploreDisplay.Add(ui);
    });

    public PopupCard Card { get; private set; } = null!;

    public DynamicScroll List { get; private set; } = null!;

    public ExploreDisplay Display { get; private set; } = null!;

    protected override void OnResized() => Card.Height = Transform.Size.Y - Air;
}
