/*
 * Passes hints, magnets and found words from the level's events to GameCenterService for as long
 * as the relay lives. Initialize and Dismiss must name the same events and handlers, or a handler
 * would stay attached after the level.
 */
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Session;
using Velk.Boosters;

namespace Velk.Achievements;

/// <summary>Tells the counters what happens in a level, whatever its mode.</summary>
public sealed class GameCenterGameEventRelay : IInitializable, IDismissible
{
    [Resolve] readonly GameCenterService _service = null!;

    public void Initialize()
    {
        this.FollowEvent<HintRevealGrantedEvent>(_service.OnHintUsed);
        this.FollowEvent<MagnetRevealGrantedEvent>(_service.OnMagnetUsed);
        this.FollowEvent<IWordFoundEvent>(OnWordFound);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<HintRevealGrantedEvent>(_service.OnHintUsed);
        this.UnfollowEvent<MagnetRevealGrantedEvent>(_service.OnMagnetUsed);
        this.UnfollowEvent<IWordFoundEvent>(OnWordFound);
    }

    void OnWordFound(IWordFoundEvent found)
    {
        // Null and empty words stop here, because the counting further on reads the first letter
        // without a check.
        if (found.Word is { Length: > 0 } word)
            _service.OnWordFound(word);
    }
}
