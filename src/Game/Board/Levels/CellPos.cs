namespace Velk.Board.Levels;

/// <summary>A cell of the board: the column from the left and the row from the top; also one step between cells.</summary>
public readonly record struct CellPos(int X, int Y);
