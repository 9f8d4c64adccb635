using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Modes.Daily;

/// <summary>One day of the calendar.</summary>
public sealed class DailyPuzzleDayCardView : Component
{
    public Button Button { get; set; } = null!;

    public Label DayText { get; set; } = null!;

    /// <summary>The sun of a day that was played.</summary>
    public Picture CompletedMark { get; set; } = null!;

    /// <summary>The hollow of a day that has come.</summary>
    public Shape Background { get; set; } = null!;

    /// <summary>The line around a day that is still ahead.</summary>
    public Shape Border { get; set; } = null!;

    public void Setup(int dayNumber, bool active, int sunCount)
    {
        Background.Object.Active = active;
        Border.Object.Active = !active;
        Button.interactable = active;
        DayText.SetTextRtl(dayNumber.ToString(CultureInfo.InvariantCulture));
        DayText.Color = active ? Palette.Ink : Palette.Faded;
        DayText.Object.Active = sunCount == 0;
        CompletedMark.Object.Active = sunCount > 0;
    }

    // Five or six weeks share the same room.
    protected override void OnResized() =>
        CompletedMark.Transform.SizeDelta = new(0.86f * MathF.Min(Transform.Size.X, Transform.Size.Y));
}
