/*
 * Keeps two faces of the same size in one place, a pressable button and a coloured block, and
 * shows one or the other depending on whether the language is chosen. Bind writes the name on
 * both, so SetSelected can swap them later without touching the text. The cards come from a pool,
 * so Bind must run after each spawn: it replaces the language, the names, the listener and the
 * state left from the last use.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>One of the few languages that the player probably speaks: a small card. The chosen one is lagoon and carries a check.</summary>
public sealed class LanguageSelectionItemView : Component
{
    const float Width = 137.5f;
    const float Height = 44;
    const float Radius = 15;

    static readonly TextStyle Name = Lettering.Row with { Size = 15.5f, Align = TextAlign.Center };

    public static readonly Template<LanguageSelectionItemView> Template = new(nameof(LanguageSelectionItemView), static (item, ui) =>
    {
        item.Transform.SizeDelta = new(Width, Height);
        item._button = ui.Button("", Hue.Paper, width: Width, height: Height, textSize: Name.Size);
        item._name = item._button.Get<Caption>()!.Label;

        // A card of its own in the button's place: what is chosen already cannot be pressed.
        var chosen = Block.Add(ui, "Chosen", new(Width, Height), Radius, Hue.Lagoon.Pressed, Hue.Lagoon.Edge, 4);
        item._selected = chosen.Object;
        var face = ui.In(chosen.Face);
        item._selectedName = face.Text("", Name with { Color = Color.White });
        var check = face.Form(Palette.Paper, 23, 23, 11.5f).At(Corner.TopRight, -7, -3);
        face.In(check).Form(Hue.Lagoon.Edge, 19, 19, 9.5f);
        face.In(check).Icon(Icons.Check, 12).Source = Icons.Load(Icons.Check, Color.White, Color.White);
    });

    Button _button = null!;
    Label _name = null!;
    SceneObject _selected = null!;
    Label _selectedName = null!;

    public Language CurrentLanguage { get; private set; }

    public void Bind(LanguageCatalogEntry entry, bool isSelected, Action<Language> onClicked)
    {
        CurrentLanguage = entry.Language;
        _name.SetTextRtl(entry.NativeName, entry.Language);
        _selectedName.SetTextRtl(entry.NativeName, entry.Language);
        // A card from the pool may still hold the listener of its last use; without this reset,
        // one tap would report the old language as well as the new one.
        _button.ResetAllListeners();
        _button.ButtonClickEvent += () => onClicked(entry.Language);
        SetSelected(isSelected);
    }

    /// <summary>
    /// Both flags come from one value, so the two faces can neither show together nor vanish
    /// together.
    /// </summary>
    public void SetSelected(bool isSelected) => (_selected.Active, _button.Object.Active) = (isSelected, !isSelected);
}
