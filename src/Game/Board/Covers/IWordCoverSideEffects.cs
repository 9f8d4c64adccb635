namespace Velk.Board.Covers;

/// <summary>Covers words of the level that is played.</summary>
public interface IWordCoverSideEffects
{
    /// <summary>Covers a word that is still to be found.</summary>
    void CoverWord(string word, HiddenStyle style);
}
