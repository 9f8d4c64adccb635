using Velk.Board.Levels;

namespace Velk.Modes.Bonus;

static class BonusGeometry
{
    /// <summary>Every direction with its step in rows and columns; the order is part of every bonus board.</summary>
    public static readonly (WordDirection Dir, int Dr, int Dc, BonusAxis Ax)[] Dirs =
    [
        (WordDirection.N, -1, 0, BonusAxis.V),
        (WordDirection.S, 1, 0, BonusAxis.V),
        (WordDirection.E, 0, 1, BonusAxis.H),
        (WordDirection.W, 0, -1, BonusAxis.H),
        (WordDirection.NE, -1, 1, BonusAxis.D1),
        (WordDirection.NW, -1, -1, BonusAxis.D2),
        (WordDirection.SE, 1, 1, BonusAxis.D2),
        (WordDirection.SW, 1, -1, BonusAxis.D1),
    ];
}
