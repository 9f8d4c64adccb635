/*
 * Gives the board session of bonus rounds its own scope key.
 */
using Velk.Board.Session;

namespace Velk.Modes.Bonus;

public sealed class BonusLevelSessionScope : ILevelSessionScope
{
    public string ScopeKey => "BonusLevelSession";
}
