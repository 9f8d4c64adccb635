using System;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Settings;

/// <summary>One switch of the settings: what it is for, a picture that changes with it, and the switch itself.</summary>
public sealed class SettingsToggle : Component
{
    string _iconOn = "";
    string _iconOff = "";
    Picture _picture = null!;
    Toggle _toggle = null!;

    public Label Label { get; private set; } = null!;

    public bool IsOn => _toggle.IsOn;

    /// <summary>Shows what is set now and passes on every change.</summary>
    public void Build(Action<bool> applyValue, Func<bool> getValue)
    {
        _toggle.SetWithoutNotify(getValue());
        _toggle.Changed = isOn =>
        {
            ShowIcon();
            applyValue(isOn);
        };
        ShowIcon();
    }

    internal static SettingsToggle Add(Ui ui, string iconOn, string iconOff)
    {
        var row = ui.Add<SettingsToggle>();
        row.Transform.SizeDelta = new(PopupCard.InnerWidth, 48);
        ui = new Ui(row.Object);
        (row._iconOn, row._iconOff) = (iconOn, iconOff);
        row._picture = ui.Icon(iconOn, 28).At(Corner.Left, 27);
        row.Label = ui.RowText("", end: 84);
        row._toggle = ui.Toggle().At(Corner.Right, -45, 1);
        return row;
    }

    void ShowIcon() => _picture.Source = Icons.Load(IsOn ? _iconOn : _iconOff);
}
