/*
 * Starts a catch on demand, without the checks and draws by which ButterflyLevelDirector decides.
 * As there, the word is covered first and then handed to the controller.
 */
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Covers;
using Velk.Board.Session;

namespace Velk.Butterfly;

/// <summary>Lets testers call a butterfly to the first word of a level.</summary>
public sealed class ButterflyForceRollAdmin
{
    [Resolve] readonly ButterflyEventController _butterfly = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly IWordCoverSideEffects _covers = null!;

    [AdminMethod(ButterflyEventAdmin.ROOT + "Force Roll Orange", ButterflyColor.Orange)]
    [AdminMethod(ButterflyEventAdmin.ROOT + "Force Roll Golden", ButterflyColor.Golden)]
    [AdminMethod(ButterflyEventAdmin.ROOT + "Force Roll Purple", ButterflyColor.Purple)]
    [AdminMethod(ButterflyEventAdmin.ROOT + "Force Roll Blue", ButterflyColor.Blue)]
    public void ForceRoll(ButterflyColor color)
    {
        // A level without words has nothing for the butterfly to sit on, so nothing happens;
        // otherwise the first in the list is taken, wherever it lies.
        if (_session.Level.Words is not [var first, ..])
            return;
        _covers.CoverWord(first.Word, HiddenStyle.LetterCovered);
        _butterfly.StartCatching(color, first.Word);
    }
}
