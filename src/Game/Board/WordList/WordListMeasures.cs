namespace Velk.Board.WordList;

/// <summary>How close the words of a list may stand, and how small they may get.</summary>
public sealed record WordListMeasures
{
    public float MinFontSize { get; init; } = 15;

    public float MaxFontSize { get; init; } = 18;

    /// <summary>The room between two words of a row.</summary>
    public float HorizontalSpacing { get; init; } = 20;

    /// <summary>The room between two rows.</summary>
    public float VerticalSpacing { get; init; } = 12;

    /// <summary>The size at which the words are measured.</summary>
    public float ReferenceFontSize { get; init; } = 100;

    public float LineHeightFactor { get; init; } = 1.2f;

    /// <summary>The height of a list whose words have their full size.</summary>
    public float HeightOf(int rows) => MaxFontSize * LineHeightFactor * rows + VerticalSpacing * System.Math.Max(rows - 1, 0);
}
