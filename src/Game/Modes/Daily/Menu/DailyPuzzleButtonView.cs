using System;
using Tervin.Engine;
using Tervin.Palvo.View;

namespace Velk.Modes.Daily;

/// <summary>The way to the calendar; a small card at the menu's foot or a large button below the play button.</summary>
public sealed class DailyPuzzleButtonView : Component
{
    public Button Button { get; set; } = null!;

    /// <summary>Says that today's puzzle waits, or no longer.</summary>
    public Action<bool> ShowNotificationBadge { get; set; } = null!;

    /// <summary>Tells the time that is left, or that a gift waits.</summary>
    public Action<string, bool> ShowTime { get; set; } = null!;
}
