/*
 * Draws each string of letters twice, one row below the other: first plain, then on a capsule, so
 * that both styles can be compared.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Gallery.Specimens;

/// <summary>Letters of the board in their cells and on capsules, also those that reach far up or down.</summary>
sealed class BoardLetters : Specimen
{
    const float Cell = 38;

    static readonly string[] Rows = ["ابتجحخدر", "زسصطعغفق", "كلمنهويى", "أإآةئؤثذ", "AQÑÄÖÜÇG", "אבגדהלקץ"];

    public override Vector2 Size => new(375, 660);

    public override void Build(Ui ui)
    {
        ui.Form(Palette.Paper, 0, 0).Transform.Fill();
        for (var row = 0; row < 2 * Rows.Length; row++)
        {
            // Even rows are plain and odd ones covered, so rows 4 and 5 both show Rows[2], at y =
            // 84 and y = 30.
            var (y, isCovered) = (300 - row * 54, row % 2 == 1);
            // Comes before the letters, so that they lie on top. It spans the centres of the first
            // and last of eight letters; a longer string would run past its end.
            if (isCovered)
                ui.Capsule(Hue.Persimmon.Face, Cell).Span(new(-3.5f * Cell, y), new(3.5f * Cell, y));
            for (var i = 0; i < Rows[row / 2].Length; i++)
            {
                var style = Lettering.BoardLetter(Cell);
                style = isCovered ? Lettering.OnCapsule(style.Size) with { StandsAlone = true } : style;
                ui.Text("", style).At((i - 3.5f) * Cell, y).SetTextRtl(Rows[row / 2][i].ToString());
            }
        }
    }
}
