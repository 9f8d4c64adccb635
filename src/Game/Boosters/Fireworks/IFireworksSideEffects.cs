using System;
using Velk.Board.Levels;

namespace Velk.Boosters;

/// <summary>What rockets change on the board, in the saved level and on their button. Cells are those of the level file.</summary>
public interface IFireworksSideEffects
{
    /// <summary>Shows a letter that a rocket had reached before the level was left.</summary>
    void ReplayRevealNoAnim(CellPos cell, int fireworkIndex);

    /// <summary>Takes a rocket and remembers its letter, both at once.</summary>
    void Spend(CellPos cell);

    /// <summary>Lets a rocket fly; without a button to start from it is there at once.</summary>
    void StartLaunch(int fireworkIndex, CellPos targetCell, Action onImpact);

    void ApplyImpact(int fireworkIndex, CellPos cell);

    /// <summary>The last rocket has left: nobody needs an empty stand.</summary>
    void RetireStand();

    void StartButtonExit(Action onComplete);

    void HideButtonPermanently();
}
