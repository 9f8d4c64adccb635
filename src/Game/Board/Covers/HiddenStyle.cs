namespace Velk.Board.Covers;

/// <summary>How much of a word the list keeps to itself; a higher value hides more.</summary>
public enum HiddenStyle
{
    Open = 0,

    /// <summary>A few telling letters are shown.</summary>
    FirstLetterOpenCovered = 1,

    /// <summary>Only a question mark for each part.</summary>
    QuestionCovered = 2,

    /// <summary>Nothing but the number of letters.</summary>
    LetterCovered = 3,
}
