using System;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Modes.Bonus;

/// <summary>A ticket in place of the word list: the clock, the word with its copies, and the coins.</summary>
public sealed class BonusWordListView : Component
{
    /// <summary>Once in every frame, with the seconds of play since the last one.</summary>
    public event Action<float>? FrameTicked;

    public event Action<bool>? AppPaused;

    public Label HeaderText { get; set; } = null!;

    public Label WordText { get; set; } = null!;

    public Ring TimerFill { get; set; } = null!;

    public Label TimerText { get; set; } = null!;

    public ProgressBarView ProgressBar { get; set; } = null!;

    public Label ProgressText { get; set; } = null!;

    public Picture CoinIcon { get; set; } = null!;

    public Label CoinText { get; set; } = null!;

    public Group CanvasGroup { get; set; } = null!;

    protected override void OnUpdate() => FrameTicked?.Invoke(Clock.Delta);

    protected override void OnPause(bool paused) => AppPaused?.Invoke(paused);
}
