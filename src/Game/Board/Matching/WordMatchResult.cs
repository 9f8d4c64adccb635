namespace Velk.Board.Matching;

/// <summary>What a run of letters means.</summary>
public enum WordMatchResult
{
    None = 0,
    LevelWord = 1,
    BonusWord = 2,
    DuplicateLevelWord = 3,
    DuplicateBonusWord = 4,
}
