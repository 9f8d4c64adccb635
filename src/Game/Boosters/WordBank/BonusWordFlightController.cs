/*
 * Answers each found bonus word with a flight of its letters from the board to the bank's button,
 * and reports the landing by an event. The button's ring moves on that event, not on the find. The
 * animator is opened at the start, and events are followed only from Build on, when there is a
 * view to fly with.
 */
using System.Collections.Generic;
using System.Numerics;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Velk.Board.Flights;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Boosters.WordBank;

/// <summary>Sends the letters of a bonus word to the bank.</summary>
public sealed class BonusWordFlightController : ViewController<WordFoundFlightAnimator>, IInitializable, IDismissible
{
    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly IWordBankButtonAnchor _wordBankButton = null!;

    public void Initialize() => Open(forceOpen: true, queuePriority: 0);

    public void Dismiss()
    {
        // Unfollowed first, so no new flight begins once the running ones are killed.
        this.UnfollowEvent<BonusWordFoundEvent>(Fly);
        view?.KillAll();
    }

    protected override void Build() => this.FollowEvent<BonusWordFoundEvent>(Fly);

    void Fly(BonusWordFoundEvent found)
    {
        var letters = new List<FlyingLetter>();
        foreach (var cell in found.Cells)
        {
            // One missing letter empties the whole list: a word flies complete or not at all.
            if (_board.View?.GetLetterAt(cell)?.LetterText is not { } label)
            {
                letters.Clear();
                break;
            }
            var source = new Vector2(label.Transform.Position.X, label.Transform.Position.Y);
            letters.Add(new FlyingLetter(label, label.Text, source, _wordBankButton.FlightAnchorPosition, label.Text));
        }
        view.Animate(letters, targetWorldFontSize: 0, letterStagger: 0, arcHeight: 0, onLetterArrived: null, () => Land(found.Word));
    }

    void Land(string word) => this.SendEvent(new BonusWordFlightLandedEvent(word));
}
