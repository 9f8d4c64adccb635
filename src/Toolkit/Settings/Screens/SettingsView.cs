using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Settings;

/// <summary>The settings of the menu. The card is as long as the game has rows to offer.</summary>
public sealed class SettingsView : BaseSettingsView
{
    const float RowHeight = 42;
    const float SmallPrintHeight = 34;
    const float LinkGap = 26;

    public static readonly Template<SettingsView> Template = new(nameof(SettingsView), static (view, ui) =>
    {
        view.Draw(ui);
        view.FitRows();
    });

    int _rows;
    SceneObject? _smallPrint;

    /// <summary>Adds a row below those that are there.</summary>
    public Button AddRow(string icon) => Place(Card.Content.RowButton(icon));

    /// <summary>Adds a switch below the rows that are there.</summary>
    public SettingsToggle AddSwitch(string icon) => Place(SettingsToggle.Add(Card.Content, icon, icon));

    /// <summary>Adds words that can be pressed, side by side below all rows.</summary>
    public void AddSmallPrint(params ReadOnlySpan<(string Text, Action Action)> links)
    {
        var ui = Card.Content.Inside("SmallPrint");
        _smallPrint = ui.Parent;
        _smallPrint.Transform.Pin(new(0.5f, 0), new(0, 53), Vector2.Zero);
        var width = -LinkGap;
        foreach (var (text, action) in links)
        {
            var link = ui.LinkButton(text);
            var size = link.Transform.SizeDelta.X;
            link.At(width + LinkGap + size / 2, 0).ButtonClickEvent += action;
            width += LinkGap + size;
        }
        _smallPrint.Transform.AnchoredPosition = new(-width / 2, 53);
        FitRows();
    }

    T Place<T>(T row) where T : Component
    {
        row.At(Corner.Top, 0, -HeadHeight - 12 - RowHeight * (_rows + 0.5f));
        _rows++;
        FitRows();
        return row;
    }

    void FitRows() => Card.Height = HeadHeight + 14 + RowHeight * _rows + (_smallPrint == null ? 0 : SmallPrintHeight) + 38;
}
