using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Statistics;
using Velk.Board.Views;

namespace Velk.Boosters;

/// <summary>Turns the board by half a turn; the letters turn back, so that they stay upright.</summary>
public sealed class FlipCommandHandler : IInitializable, IDismissible
{
    /// <summary>The key that is blocked while the board turns.</summary>
    public const string Turning = "turning";

    const float LiftDuration = 0.25f;
    const float TurnDuration = 0.5f;
    const float LiftedScale = 0.6f;
    const float HalfTurn = 180;

    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly FlipAudioSource _audio = null!;
    [Resolve] readonly InteractionManager _interaction = null!;

    public void Initialize() => this.FollowEvent<FlipCommand>(Flip);

    public void Dismiss() => this.UnfollowEvent<FlipCommand>(Flip);

    void Flip()
    {
        if (_interaction.IsBlocked(Turning) || _board.View is not { HasLayout: true } board)
            return;
        Analytics.LogEvent("flip_used");
        _stats.Record("flip", 1);
        _audio.Play(FlipAudioKey.FlipClicked);

        var turn = Tweens.Sequence();
        turn.Insert(0, board.FlipRoot.ScaleTo(LiftedScale, LiftDuration).With(Eases.OutCubic));
        turn.Call(LiftDuration, () => _audio.Play(FlipAudioKey.FlipItself));
        turn.Insert(LiftDuration, board.FlipRoot.TurnBy(HalfTurn, TurnDuration).With(Eases.InOutCubic));
        foreach (var letter in board.LetterRects)
            turn.Insert(LiftDuration, letter.TurnBy(-HalfTurn, TurnDuration).With(Eases.InOutCubic));
        turn.Insert(LiftDuration + TurnDuration, board.FlipRoot.ScaleTo(Vector3.One, LiftDuration).With(Eases.OutBack));
        turn.TiedTo(board.Object);

        _interaction.Block(Turning);
        board.InputView.SetInteractable(false);
        // Also when the turn is broken off: a board that cannot be touched is worse than a crooked one.
        turn.OnKill(() =>
        {
            _interaction.Unblock(Turning);
            board.InputView.SetInteractable(true);
        });
    }
}
