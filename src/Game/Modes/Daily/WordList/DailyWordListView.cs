using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Trellan.Curves;
using Tervin.Trellan.Look;

namespace Velk.Modes.Daily;

/// <summary>The saying of the day in the place of a word list, and the suns collected so far.</summary>
public sealed class DailyWordListView : Component
{
    public Label QuoteText { get; internal set; } = null!;

    /// <summary>Who says it.</summary>
    public PlaceName AuthorText { get; internal set; } = null!;

    public Counter SunCounter { get; internal set; } = null!;

    public Group CanvasGroup { get; internal set; } = null!;

    /// <summary>The way of a collected sun.</summary>
    public CurvePathBehaviour SunPath { get; internal set; } = null!;

    public float ContentHeight { get; internal set; }

    public Dictionary<string, DailyWordListWordView> Words { get; } = [];
}
