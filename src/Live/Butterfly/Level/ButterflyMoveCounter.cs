/*
 * Turns each found word into a catch or a lost move while a butterfly is being caught, and leaves
 * the consequences to ButterflyEventController.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Velk.Board.Session;

namespace Velk.Butterfly;

/// <summary>Follows the words that are found: the butterfly's own catches it, too many others drive it away.</summary>
public sealed class ButterflyMoveCounter : IInitializable, IDismissible
{
    readonly PCGRandom _rng = new();

    [Resolve] readonly ButterflyEventController _butterfly = null!;

    public void Initialize() => this.FollowEvent<WordFoundEvent>(Count);

    public void Dismiss() => this.UnfollowEvent<WordFoundEvent>(Count);

    void Count(WordFoundEvent found)
    {
        if (_butterfly.State != ButterflyState.Catching)
            return;
        // A find without a placement is not the butterfly's word and costs a move.
        if (found.Placement?.Word == _butterfly.CatchingWord)
        {
            _butterfly.FinalizeCatch(_rng);
            return;
        }
        _butterfly.DecrementMoves();
        // Read after the decrement: a miss with 1 left makes it 0, and the butterfly escapes at
        // once.
        if (_butterfly.CatchingMovesLeft <= 0)
            _butterfly.EscapeButterfly();
    }
}
