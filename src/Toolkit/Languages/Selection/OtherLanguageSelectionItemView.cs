/*
 * Draws one row of the scrolling list: a form that is itself the button, with the name at the left
 * and a check at the right. The list asks for rows by index and Bind fills them, so Bind sets all
 * that differs from one language to the next.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>A row in the list of all other languages.</summary>
public sealed class OtherLanguageSelectionItemView : Component
{
    public static readonly Template<OtherLanguageSelectionItemView> Template = new(nameof(OtherLanguageSelectionItemView), static (item, ui) =>
    {
        // Paper without alpha rather than some other clear colour, so that a press changes only
        // the opacity and not the hue.
        var flat = Palette.Paper.WithAlpha(0);
        var row = ui.Form(flat, 0, 0, 12);
        row.Transform.Fill(1);
        item._button = row.Add<Button>();
        item._button.Transition = new ColorTransition(row) { Normal = flat, Pressed = Palette.Paper };
        ui = ui.In(row);
        item._name = ui.Text("", Lettering.Row with { Size = 15.5f }).At(Corner.Left, 16);
        item._check = ui.Icon(Icons.Check, 19).At(Corner.Right, -24);
        item._check.Source = Icons.Load(Icons.Check, Hue.Lagoon.Face, Hue.Lagoon.Edge);
    });

    Button _button = null!;
    Label _name = null!;
    Picture _check = null!;

    public void Bind(LanguageCatalogEntry entry, bool isSelected, Action<Language> onClicked)
    {
        // In its own script, but where all the others stand.
        _name.Text = LabelLocalizationExtensions.Shape(entry.NativeName, entry.Language);
        // Written for both directions, so that a row once bound to a right-to-left language does
        // not keep that flag.
        _name.Style = _name.Style with { IsRightToLeft = entry.Language.IsRtl() };
        _button.ResetAllListeners();
        _button.ButtonClickEvent += () => onClicked(entry.Language);
        _check.Object.Active = isSelected;
    }
}
