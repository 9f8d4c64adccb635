/*
 * Fills the registry with a mechanic for each difficulty letter. The order of the calls counts:
 * for an unknown letter the registry picks by position, seeded with the level number.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;
using Velk.Board.Covers;

namespace Velk.Board.Mechanics;

/// <summary>Says for each kind of level how many of its words are covered.</summary>
public sealed class PassiveCoverMechanicsInstaller : IInitializable
{
    [Resolve] readonly MechanicRegistry _registry = null!;
    [Resolve] readonly IWordCoverSideEffects _covers = null!;

    public void Initialize()
    {
        Cover('A', static _ => 0);
        Cover('B', static _ => 1);
        Cover('C', static _ => 2);
        // Leaves one word open: 8 words give 7. An empty level gives -1, which the picker raises
        // to 0.
        Cover('D', static words => words - 1);
        // Whole division: 7 words give 3, a single word gives 0.
        Cover('E', static words => words / 2);
        _registry.Register(DifficultyLetters.Bonus, NoOpMechanic.Instance);
    }

    void Cover(char letter, Func<int, int> countOf) =>
        _registry.Register(letter, new PassiveCoverMechanic(countOf, HiddenStyle.FirstLetterOpenCovered, _covers));
}
