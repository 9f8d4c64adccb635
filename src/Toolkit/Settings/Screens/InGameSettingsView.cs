using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Settings;

/// <summary>The settings of a level, with the way home.</summary>
public sealed class InGameSettingsView : BaseSettingsView
{
    const float RowHeight = 42;

    public static readonly Template<InGameSettingsView> Template = new(nameof(InGameSettingsView), static (view, ui) =>
    {
        view.Draw(ui);
        // In lagoon: persimmon always leads onwards.
        view.HomeButton = view.Card.Content.Button("", Hue.Lagoon, Icons.Home, 220, 60, textSize: 23);
        view.Arrange(rows: 0);
    });

    public Button HomeButton { get; private set; } = null!;

    /// <summary>Adds the way to the guide.</summary>
    public Button AddSupportRow(string icon)
    {
        Arrange(rows: 1);
        return Card.Content.RowButton(icon).At(Corner.Top, 0, -HeadHeight - 12 - RowHeight / 2);
    }

    void Arrange(int rows)
    {
        var top = HeadHeight + rows * (RowHeight + 4);
        Card.Height = top + 20 + 60 + 48;
        HomeButton.At(Corner.Top, 0, -top - 20 - 30);
    }
}
