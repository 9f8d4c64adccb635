/*
 * Builds the MagnetController for the level in play, lays the saved removals onto the board and
 * turns each paid magnet into a Reveal. Which cells are gone is read from the session, both for
 * restoring and for choosing new ones.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Boosters;

/// <summary>Connects the magnet with the level being played.</summary>
public sealed class MagnetControllerBridge : IInitializable, IDismissible
{
    [Resolve] readonly MagnetSideEffects _effects = null!;
    [Resolve] readonly IBoardClearBudget _budget = null!;
    [Resolve] readonly MagnetReach _reach = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly BoardViewController _board = null!;

    MagnetController _controller = null!;

    public void Initialize()
    {
        // IsRemoved is asked afresh at every use, so letters taken by an earlier magnet are not
        // picked again.
        _controller = new MagnetController(_effects, _session.Level, _budget, IsRemoved, new());
        this.FollowEvent<MagnetRevealGrantedEvent>(Reveal);
        // False without a view too. Removals are then not put back on the board, but the magnet
        // itself still answers.
        if (_board.View is { HasLayout: true })
            _controller.Restore(_session.MagnetStates.Select(state => new CellPos(state.X, state.Y)));
        else
            ConsoleLog.Warning("[MagnetControllerBridge] Board not ready at Initialize — restore skipped.");
    }

    public void Dismiss() => this.UnfollowEvent<MagnetRevealGrantedEvent>(Reveal);

    /// <summary>
    /// The count is worked out at the moment of use, by the same MagnetReach that was asked before
    /// payment.
    /// </summary>
    void Reveal() => _controller.Reveal(_reach.PerUse);

    bool IsRemoved(CellPos cell) => _session.MagnetStates.Any(state => (state.X, state.Y) == (cell.X, cell.Y));
}
