/*
 * Supplies the board's part of the celebration that the base class times: where the sky opens,
 * what fades and which way each lantern takes. The base asks for the target once, while it
 * initializes. After the last word it calls StartFadeOut and, if the sky is open, CollectGlowSpecs
 * in the same step, so the capsules are read when the fade has only begun.
 */
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Velk.Board.Views;
using Velk.Board.WordList;

namespace Velk.LevelEnd;

/// <summary>The celebration of a board: each of its capsules becomes a lantern.</summary>
public sealed class BoardEndGameAnimationController : EndGameCelebrationController
{
    const double PRIMARY_FADE_DURATION = 1;
    const double SECONDARY_FADE_DELAY = 0.25;
    const double SECONDARY_FADE_DURATION = 1;

    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly IWordListController _wordList = null!;

    protected override bool TryGetOpenTarget([NotNullWhen(true)] out ViewController? parent, [NotNullWhen(true)] out Transform? holder)
    {
        // Beside the board and not in it, for it outlives the board.
        (parent, holder) = (_gameUILayout, _gameUILayout.GameComponentsHolder);
        // The base ignores both out values when this is false, and the sky stays closed.
        return _board.isOpen;
    }

    protected override void StartFadeOut()
    {
        _board.View?.CanvasGroup.FadeTo(0, PRIMARY_FADE_DURATION).With(Eases.OutCubic);
        // Over after 1.25 s, within the 1.35 s that an open sky lasts even without a lantern.
        _wordList.ViewCanvasGroup?.FadeTo(0, SECONDARY_FADE_DURATION).With(Eases.OutCubic).After(SECONDARY_FADE_DELAY);
    }

    protected override void CollectGlowSpecs(List<EndGameGlowSpec> specs)
    {
        foreach (var child in _board.View?.FoundOverlay.Object.Children ?? [])
        {
            if (child.Get<HighlightView>() is not { IsActive: true } capsule)
                continue;
            // The world's zero is the middle of the screen.
            var (first, second) = capsule.GetEnds();
            // The end nearer to the middle is where the lantern comes to rest. With ends (3, 0)
            // and (1, 0) the squares are 9 and 1, so it goes from the first to the second, as it
            // also does when both are equal.
            specs.Add(first.LengthSquared() < second.LengthSquared()
                ? new EndGameGlowSpec(second, first, capsule.CurrentColor)
                : new EndGameGlowSpec(first, second, capsule.CurrentColor));
        }
    }
}
