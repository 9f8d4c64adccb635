/*
 * Chooses one mechanic for the current level, by its difficulty letter and level number, and keeps
 * it along with the difficulty. Initialize starts that mechanic before it follows WordFoundEvent,
 * so OnWordFound is not passed on to a mechanic whose level has not begun.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Progress;
using Velk.Board.Session;

namespace Velk.Board.Mechanics;

/// <summary>Brings the mechanic of the level's kind into play.</summary>
public sealed class MechanicDispatcher : IInitializable, IDismissible
{
    [Resolve] readonly MechanicRegistry _registry = null!;
    [Resolve] readonly DifficultyService _difficulties = null!;
    [Resolve] readonly IPlayerLevel _progress = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;

    DifficultyInfo _difficulty;
    /// <summary>
    /// Holds a harmless mechanic until Initialize has asked the registry, so the field is not null.
    /// </summary>
    IMechanic _mechanic = NoOpMechanic.Instance;

    public void Initialize()
    {
        _difficulty = _difficulties.GetDifficulty(_progress.CurrentLevel);
        _mechanic = _registry.Get(_difficulty.Letter, _progress.CurrentLevel);
        _mechanic.OnLevelStart(_session.Level, _difficulty);
        this.FollowEvent<WordFoundEvent>(Tell);
    }

    public void Dismiss() => this.UnfollowEvent<WordFoundEvent>(Tell);

    void Tell(WordFoundEvent found)
    {
        // A find without a placement is not passed on.
        if (found.Placement is { } placement)
            _mechanic.OnWordFound(_session.Level, placement, _difficulty);
    }
}
