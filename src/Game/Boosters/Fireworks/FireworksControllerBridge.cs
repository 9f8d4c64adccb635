/*
 * Ties the rocket logic to the running level. Initialize builds the controller, restores the
 * letters that earlier rockets had shown and, if more can fly, puts the board to sleep and joins
 * the loading stream. Once the stream reaches its fireworks step, Fire holds it and schedules the
 * launches. The controller calls GoOn after the last landing, which ends the stream, and Dismiss
 * ends it if the level is left before that.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Boosters;

/// <summary>Fires the rockets when the level begins. The player's turn comes when the last one has landed.</summary>
public sealed class FireworksControllerBridge : IInitializable, IDismissible
{
    const float ShotCadence = 0.3f;

    readonly List<Tween> _shots = [];

    [Resolve] readonly FireworksViewController _button = null!;
    [Resolve] readonly FireworksSideEffects _effects = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly PowerUpParamsService _params = null!;
    [Resolve] readonly RevealedCellRegistry _revealed = null!;
    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;

    FireworksController _controller = null!;
    SceneLoadingStream? _heldStream;
    int _pendingShots;

    public void Initialize()
    {
        if (_board.View is not { HasLayout: true })
        {
            ConsoleLog.Warning("[FireworksControllerBridge] Board not ready at Initialize — skipping.");
            return;
        }
        var level = _session.Level;
        // The level's id seeds the dice, so the same level with the same shown letters gives the
        // same picks.
        var picker = new FireworksCellPicker(level, _revealed, _session.IsPlacementFound, new(level.LevelId));
        _controller = new FireworksController(_effects, picker, _revealed) { OnAllShotsResolved = GoOn };
        // Followed before the early returns below, because restored dots must also go when their
        // word is found, even if no rocket flies now.
        this.FollowEvent<WordFoundEvent>(ForgetDots);
        var fired = _session.FireworksStates.Select(state => new CellPos(state.X, state.Y)).ToList();
        // Must come before Begin, which counts free letters from the registry that Restore fills.
        _controller.Restore(fired);
        if (!_params.IsUnlocked<FireworksInventoryItem>())
            return;
        _pendingShots = _controller.Begin(fired.Count, _inventory.Get<FireworksInventoryItem>());
        if (_pendingShots == 0)
            return;
        _board.Sleep();
        this.FollowStream<SceneLoadingStream>(Fire, SceneLoadingStream.Order.Fireworks);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WordFoundEvent>(ForgetDots);
        this.UnfollowStream<SceneLoadingStream>(Fire);
        // A launch still waiting would otherwise spend a rocket after the level was left.
        _shots.ForEach(shot => shot.Kill());
        _heldStream?.End();
        _heldStream = null;
    }

    void Fire(SceneLoadingStream stream)
    {
        _heldStream = stream;
        // Three shots start at 0, 0.3 and 0.6 seconds.
        for (var i = 0; i < _pendingShots; i++)
            _shots.Add(Tweens.Call(i * ShotCadence, _controller.LaunchNext).InRealTime());
    }

    void GoOn()
    {
        var stream = _heldStream;
        // Cleared before End, so that Dismiss cannot end the same stream a second time.
        _heldStream = null;
        stream?.End();
        if (_button.isOpen)
            _button.Close();
    }

    void ForgetDots(WordFoundEvent found)
    {
        if (found.Placement is { } placement)
            _effects.OnWordFound(placement);
    }
}
