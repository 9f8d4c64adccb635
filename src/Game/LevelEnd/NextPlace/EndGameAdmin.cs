/*
 * Shows the end screen's state and the progress within the set as admin values, and lets a tester
 * close the screen. Values are read anew at each access; nothing is kept here.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.LevelEnd;

/// <summary>What testers see of a level's end.</summary>
public sealed class EndGameAdmin
{
    [Resolve] readonly EndGameProgressData _progress = null!;
    [Resolve] readonly EndGameButtonLayoutController _layout = null!;

    [AdminValue("EndGame/Layout Open")]
    bool IsLayoutOpen => _layout.isOpen;

    [AdminValue("EndGame/Set Id")]
    int SetId => _progress.SetId;

    /// <summary>
    /// LevelWithinSet counts from zero: 0 in a set of 10 shows as 1/10.
    /// </summary>
    [AdminValue("EndGame/Level In Set")]
    string LevelInSet => $"{_progress.LevelWithinSet + 1}/{_progress.GameCount}";

    [AdminValue("EndGame/Set Name")]
    string SetName => _progress.SetName;

    [AdminValue("EndGame/Set Completed")]
    bool SetCompleted => _progress.SetCompleted;

    [AdminMethod("EndGame/Close Layout")]
    void CloseLayout() => _layout.CloseLayout(null);
}
