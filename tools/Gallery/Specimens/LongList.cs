/*
 * Shows a scroll list of ten thousand entries inside a card. Build creates the list first and adds
 * Filling last; once started, Filling finds the list among the card's children and hands it the
 * count, the Row template and a callback. The callback passes the index to Entry.Show, which works
 * out the whole content from it.
 */
using System.Globalization;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Gallery.Specimens;

/// <summary>Ten thousand rows, of which only those in sight exist.</summary>
sealed class LongList : Specimen
{
    static readonly string[] Gifts = [Icons.Coin, Icons.Hint, Icons.Magnet, Icons.Flip, Icons.Fireworks, Icons.Sun, Icons.Star];

    /// <summary>
    /// Sets the three properties of the entry, which Show relies on being there.
    /// </summary>
    static readonly Template<Entry> Row = new("Entry", static (entry, ui) =>
    {
        var card = ui.Form(Palette.Paper, 0, 0, 14);
        card.Transform.Fill(2);
        entry.Gift = ui.Icon(Icons.Coin, 32).At(Corner.Left, 28);
        entry.Name = ui.Text("", Lettering.Label with { Align = TextAlign.Left }).At(Corner.Left, 56);
        entry.Score = ui.Text("", Lettering.Counter with { Align = TextAlign.Right }).At(Corner.Right, -18);
    });

    public override void Build(Ui ui)
    {
        var card = ui.Card(345, 600);
        ui = ui.In(card);
        ui.NamePlate("10 000 rows").At(Corner.Top, 0, -8);
        ui.In(ui.Well(321, 550).At(0, -13)).ScrollList(52);
        card.Add<Filling>();
    }

    sealed class Entry : Component
    {
        public Picture Gift { get; set; } = null!;

        public Label Name { get; set; } = null!;

        public Label Score { get; set; } = null!;

        /// <summary>
        /// Sets picture, name and score on every call, so nothing of an earlier index remains.
        /// Index 9,999 gives the fourth gift, as 9,999 % 7 is 3, with "Traveller 10000" and a score
        /// of 3.
        /// </summary>
        public void Show(int index)
        {
            Gift.Source = Icons.Load(Gifts[index % Gifts.Length]);
            Name.SetTextRtl($"Traveller {index + 1}");
            Score.SetTextRtl(((10_000 - index) * 3).ToString(CultureInfo.InvariantCulture));
        }
    }

    sealed class Filling : Component
    {
        protected override void OnStarted() =>
            Object.GetInChildren<ScrollList>()!.Show(10_000, Row, static (entry, index) => entry.Show(index));
    }
}
