namespace Tervin.Trellan.Levels;

public static class DifficultyLetters
{
    /// <summary>A level at which the bonus round is offered.</summary>
    public const char Bonus = 'X';
}
