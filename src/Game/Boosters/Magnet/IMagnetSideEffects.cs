using System;
using Velk.Board.Levels;

namespace Velk.Boosters;

/// <summary>What the magnet changes on the board and in the saved level. Cells are those of the level file.</summary>
public interface IMagnetSideEffects
{
    void RecordRemoval(CellPos cell);

    /// <summary>Lets a letter fly to the magnet after a while.</summary>
    void SpawnFlyingLetter(CellPos cell, float delay);

    void IncrementMagnetUseCount();

    void PlayMagnetIllustration(float totalDuration, Action onComplete);

    void LockPowerUps();

    void UnlockPowerUps();
}
