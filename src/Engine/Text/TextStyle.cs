namespace Tervin.Engine;

/// <summary>The sizes between which a text may choose the largest that fits its box.</summary>
public readonly record struct SizeRange(float Min, float Max);

/// <summary>How a text looks and how it fills its box. Lengths are in the canvas' units.</summary>
public sealed record TextStyle
{
    public float Size { get; init; } = 14.5f;

    /// <summary>From 600 to 900; bold parts of a text are always 900.</summary>
    public int Weight { get; init; } = 700;

    public Color Color { get; init; } = Color.Black;

    /// <summary>Space added between letters.</summary>
    public float Tracking { get; init; }

    /// <summary>The distance of the lines as a share of their natural one.</summary>
    public float LineSpacing { get; init; } = 1;

    public TextAlign Align { get; init; } = TextAlign.Center;

    public TextAnchor Anchor { get; init; } = TextAnchor.Middle;

    /// <summary>Whether lines end at the edge of the box.</summary>
    public bool Wraps { get; init; }

    /// <summary>Lets the text choose its size, in place of <see cref="Size"/>.</summary>
    public SizeRange? AutoSize { get; init; }

    public Shadow? Shadow { get; init; }

    public TextOutline? Outline { get; init; }

    /// <summary>Shows that links can be pressed; without it they look like the rest of the text.</summary>
    public LinkLook? Links { get; init; }

    /// <summary>Draws the characters of every line from the right edge to the left; the text is already shaped.</summary>
    public bool IsRightToLeft { get; init; }

    /// <summary>
    /// For letters that stand alone in a cell: those that reach far up or down, as in Arabic or with an accent, stand in
    /// its middle and not on the line of the others.
    /// </summary>
    public bool StandsAlone { get; init; }

    /// <summary>Whether tags such as &lt;b&gt; are obeyed. What a player types is shown as it is.</summary>
    public bool HasTags { get; init; } = true;
}
