using Velk.Board.Levels;

namespace Velk.Board.Matching;

/// <summary>The cells on which a word was found, from its first letter; as they are seen.</summary>
public readonly record struct MatchedRun(CellPos Start, CellPos Dir, int Length);
