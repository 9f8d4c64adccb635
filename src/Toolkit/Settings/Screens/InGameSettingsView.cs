using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Settings;

/// <summary>The settings of a level, with the way home.</summary>
public sealed class InGameSettingsView : BaseSettingsView
{
    public static readonly Template<InGameSettingsView> Template = new(nameof(InGameSettingsView), static (view, ui) =>
    {
        view.Draw(ui);
        view.Card.Height = HeadHeight + 20 + 60 + 48;
        // In lagoon: persimmon always leads onwards.
        view.HomeButton = view.Card.Content.Button("", Hue.Lagoon, Icons.Home, 220, 60, textSize: 23).At(Corner.Top, 0, -HeadHeight - 20 - 30);
    });

    public Button HomeButton { get; private set; } = null!;
}
