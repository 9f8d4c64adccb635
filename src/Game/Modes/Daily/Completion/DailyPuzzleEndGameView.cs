using System;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Modes.Daily;

/// <summary>The day as a leaf in the ring of its month, which closes at the next gift.</summary>
public sealed class DailyPuzzleEndGameView : Component
{
    public Ring Fill { get; set; } = null!;

    public Label MonthText { get; set; } = null!;

    public Label DayText { get; set; } = null!;

    /// <summary>Shows the suns of this puzzle.</summary>
    public Action<string> ShowAmount { get; set; } = null!;

    /// <summary>Where the lanterns of the board go in.</summary>
    public Transform CenterTarget { get; set; } = null!;

    public Transform FlashLayer { get; set; } = null!;

    /// <summary>Paper snippets that leap from the gift when it is reached.</summary>
    public Particles CompletedParticle { get; set; } = null!;
}
