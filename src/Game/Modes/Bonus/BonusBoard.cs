using System.Collections.Generic;
using Velk.Board.Levels;

namespace Velk.Modes.Bonus;

/// <summary>A finished bonus board: its letters by column and row, and the copies of its word.</summary>
public sealed record BonusBoard(int Width, int Height, char[,] Grid, IReadOnlyList<WordPlacement> Words);
