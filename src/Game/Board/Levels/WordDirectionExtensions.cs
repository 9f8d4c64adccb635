namespace Velk.Board.Levels;

public static class WordDirectionExtensions
{
    /// <summary>The step from one letter to the next; rows grow downwards.</summary>
    public static CellPos ToVector(this WordDirection direction) => direction switch
    {
        WordDirection.N => new(0, -1),
        WordDirection.S => new(0, 1),
        WordDirection.E => new(1, 0),
        WordDirection.W => new(-1, 0),
        WordDirection.NE => new(1, -1),
        WordDirection.NW => new(-1, -1),
        WordDirection.SE => new(1, 1),
        WordDirection.SW => new(-1, 1),
        _ => new(0, 0),
    };
}
