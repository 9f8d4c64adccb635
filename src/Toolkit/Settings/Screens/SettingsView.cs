using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Settings;

/// <summary>The settings of the menu. The card is as long as the game has rows to offer.</summary>
public sealed class SettingsView : BaseSettingsView
{
    const float RowHeight = 42;

    public static readonly Template<SettingsView> Template = new(nameof(SettingsView), static (view, ui) =>
    {
        view.Draw(ui);
        view.FitRows();
    });

    int _rows;

    /// <summary>Adds a row below those that are there.</summary>
    public Button AddRow(string icon)
    {
        var row = Card.Content.RowButton(icon).At(Corner.Top, 0, -HeadHeight - 12 - RowHeight * (_rows + 0.5f));
        _rows++;
        FitRows();
        return row;
    }

    void FitRows() => Card.Height = HeadHeight + 14 + RowHeight * _rows + 38;
}
