using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Bars;
using Tervin.Trellan.Look;

namespace Velk.Modes.Daily;

/// <summary>A page of the travel diary: the days of a month, its suns and gifts, and one button.</summary>
public sealed class DailyPuzzleView : Component
{
    public PopupPage Page { get; set; } = null!;

    /// <summary>Puts the picture of a place at the head of the page.</summary>
    public Action<string> ShowPlace { get; set; } = null!;

    public Caption TitleText { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    public DailyPuzzleCalendarView CalendarView { get; set; } = null!;

    public MultiStageProgressBarView ProgressBar { get; set; } = null!;

    public Button PlayButton { get; set; } = null!;

    /// <summary>Takes the place of the other button while a gift waits.</summary>
    public Button ClaimButton { get; set; } = null!;

    /// <summary>Says that a video opens the day.</summary>
    public SceneObject AdsBadge { get; set; } = null!;
}
