using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>A part of a page that stays together. Pieces are added from above; each takes the room it needs.</summary>
sealed class AdminBlock : Component
{
    public const float Width = 351;
    const float Gap = 6;

    /// <summary>How far it is filled.</summary>
    public float Height { get; set; }

    /// <summary>Whether it takes all the room that is left below.</summary>
    public bool Stretches { get; set; }

    /// <summary>Whether it stands at the very foot of the page, apart from the others.</summary>
    public bool IsFoot { get; set; }

    public Ui Ui => new(Object);

    /// <summary>A small heading; what may stand at its right is returned.</summary>
    public Label Section(string title)
    {
        var y = Take(24) + 11;
        Ui.AdminText(title, AdminPieces.Words with { Size = 12.5f, Color = AdminInk.Soft }, 0, y, 250);
        return Ui.AdminText("", AdminPieces.Words with { Size = 12.5f, Align = TextAlign.Right }, Width, y, 100);
    }

    /// <summary>Names with their values, one below the other. The values are returned.</summary>
    public Label[] Facts(IEnumerable<string> names)
    {
        const float height = 27;

        Label[] values = [.. names.Select(name =>
        {
            var y = Take(height);
            var label = Ui.AdminText(name, AdminPieces.Words with { Weight = 700, Color = AdminInk.Soft }, 0, y + height / 2, 130);
            Ui.AdminLine(0, y + height, Width);
            return Ui.AdminText("", AdminPieces.Words with { Align = TextAlign.Right }, Width, y + height / 2, Width - label.PreferredSize.X - 16);
        })];
        Take(Gap);
        return values;
    }

    public AdminButton[] Buttons(AdminInk ink, int columns, params (string Text, Action Clicked)[] buttons) =>
        Buttons(columns, [.. buttons.Select(button => (button.Text, ink, button.Clicked))]);

    /// <summary>Buttons side by side, in as many rows as they need.</summary>
    public AdminButton[] Buttons(int columns, params (string Text, AdminInk Ink, Action Clicked)[] buttons)
    {
        if (buttons.Length == 0)
            return [];
        const float height = 36;

        var width = (Width - Gap * (columns - 1)) / columns;
        var top = Take((buttons.Length + columns - 1) / columns * (height + Gap) + 4);
        return [.. buttons.Select((button, i) =>
            Ui.AdminButton(button.Text, button.Ink, i % columns * (width + Gap), top + i / columns * (height + Gap), width, height, button.Clicked))];
    }

    public TextField Field(string hint) => Ui.AdminField(hint, 0, Take(44), Width, 38);

    public DropDown List() => Ui.AdminList(0, Take(44), Width, 38);

    /// <summary>Takes room at the lower end; gives where it begins.</summary>
    public float Take(float height)
    {
        Height += height;
        return Height - height;
    }

    /// <summary>Leaves nothing of what was added.</summary>
    public void Clear()
    {
        foreach (var piece in Object.Children.ToList())
            piece.Destroy();
        Height = 0;
    }
}
