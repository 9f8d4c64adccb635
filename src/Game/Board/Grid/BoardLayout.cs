namespace Velk.Board.Grid;

/// <summary>How a board is drawn.</summary>
/// <param name="Letters">The letters as they are seen, by column and row.</param>
/// <param name="Width">The width of the whole place.</param>
/// <param name="CellW">The width of a cell.</param>
/// <param name="CellH">The height of a cell.</param>
/// <param name="TotalHeight">The height with the free room above and below.</param>
/// <param name="Transposed">Whether columns and rows have changed places.</param>
public readonly record struct BoardLayout(char[,] Letters, float Width, float CellW, float CellH, float TotalHeight, bool Transposed)
{
    public int Cols => Letters.GetLength(0);

    public int Rows => Letters.GetLength(1);
}
