/*
 * Stacks one sheet for each entry of Texts, with a label that shows that entry in its own
 * language. Build creates each label empty and lets SetTextRtl fill it, since that call takes the
 * language along with the text.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Gallery.Specimens;

/// <summary>The same label in languages that are read from either side: it turns with them, and numbers, prices and marked words stay readable.</summary>
sealed class WritingDirections : Specimen
{
    static readonly (Language Language, string Text)[] Texts =
    [
        (Language.English, "Today <b>12</b> words wait in the harbour of <b>Bergen</b>, and 250 coins for $1.99."),
        (Language.Hebrew, "היום מחכות <b>12</b> מילים בנמל של <b>Bergen</b>, ו־250 מטבעות תמורת $1.99."),
        (Language.Arabic, "اليوم تنتظرك <b>12</b> كلمة في ميناء <b>Bergen</b>، و250 قطعة نقدية مقابل $1.99."),
        (Language.Greek, "Σήμερα <b>12</b> λέξεις περιμένουν στο λιμάνι του <b>Μπέργκεν</b>, και 250 νομίσματα."),
        (Language.Russian, "Сегодня <b>12</b> слов ждут в гавани <b>Бергена</b>, и 250 монет."),
    ];

    public override Vector2 Size => new(375, 560);

    public override void Build(Ui ui)
    {
        ui.Form(Palette.Well, 0, 0).Transform.Fill();
        for (var i = 0; i < Texts.Length; i++)
        {
            // Sheets are 88 high and 106 apart, which leaves gaps of 18. The fifth sits at -488; a
            // sixth would be at -594, beyond the height of 560 in Size.
            var sheet = ui.Sheet(339, 88).At(Corner.Top, 0, -64 - i * 106);
            var label = ui.In(sheet.Face).Text("", Lettering.Label with { Align = TextAlign.Left }, 305, 70);
            // Naming the language for each row keeps it independent of the one chosen for the
            // gallery.
            label.SetTextRtl(Texts[i].Text, Texts[i].Language);
        }
    }
}
