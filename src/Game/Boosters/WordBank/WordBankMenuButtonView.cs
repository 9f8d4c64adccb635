/*
 * Holds the parts of the bank's menu button and sets them together in Show, from the fill and
 * claim text its controller passes.
 */
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Boosters.WordBank;

/// <summary>The bank among the events of the menu; its rim fills.</summary>
public sealed class WordBankMenuButtonView : Component
{
    public Button Button => Label.Get<Button>()!;

    internal EventLabel Label { get; set; } = null!;

    internal Ring Progress { get; set; } = null!;

    internal Caption News { get; set; } = null!;

    public void Show(float fill, string claim)
    {
        Progress.Value = fill;
        // One string drives both parts: empty hides the mark and blanks the note.
        News.Object.Active = claim != "";
        Label.Note.Text = claim;
    }

    public sealed class Factory : ObjectFactory<WordBankMenuButtonView>;
}
