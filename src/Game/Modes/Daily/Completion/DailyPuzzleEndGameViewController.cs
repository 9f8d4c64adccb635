/*
 * Opens the leaf in the centre of the end screen and moves its ring from the share before the
 * puzzle to the share after it. Build works out _progress and shows the starting state;
 * AnimateProgressFill later runs the tween between the two shares, and its end leads to Celebrate.
 */
using System.Globalization;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Texts;
using Velk.LevelEnd;

namespace Velk.Modes.Daily;

/// <summary>Shows how far the suns of a puzzle have brought its month.</summary>
public sealed class DailyPuzzleEndGameViewController : ViewController<DailyPuzzleEndGameView>, IGlowTarget, IInitializable, IDismissible
{
    const int Snippets = 16;

    [Resolve] readonly IFullscreenButtonLayoutController _layout = null!;
    [Resolve] readonly DailyPuzzleConfig _config = null!;
    [Resolve] readonly DailyPuzzleDataManager _data = null!;
    [Resolve] readonly DailySession _day = null!;
    [Resolve] readonly DailySunController _suns = null!;
    [Resolve] readonly EndGameAudioSource _sounds = null!;

    DailyPuzzleEndGameProgress.Result _progress;
    Tween? _fill;

    public Transform? CenterTarget => view?.CenterTarget;

    public Transform? FlashLayer => view?.FlashLayer;

    public void Initialize()
    {
        if (!_layout.isOpen)
            return;
        Open(_layout.ViewController, _layout.CenterHolder);
        _sounds.PlayEndGamePageOpening();
    }

    public void Dismiss() => _fill?.Kill();

    public void AnimateProgressFill(float duration)
    {
        // Equal shares leave nothing to move: a puzzle without suns, or a month whose gifts were
        // all reached before. Then there is neither sound nor celebration.
        if (!isOpen || _progress.TargetFill == _progress.StartFill)
            return;
        _sounds.PlayEndGameProgress();
        // A second call drops the running tween and starts again from StartFill.
        _fill?.Kill();
        _fill = Tweens.Number(_progress.StartFill, _progress.TargetFill, duration, share => view.Fill.Value = share)
            .With(Eases.OutCubic)
            .TiedTo(view.Object)
            .OnComplete(Celebrate);
    }

    protected override void Build()
    {
        var (day, suns) = (_day.SelectedDate, _suns.CollectedCount);
        var total = _data.GetMonthSunCount(day);
        // The completion handler has already stored these suns, so they are taken off again to
        // find the state before. With 23 in the month, 5 of them new, and a gift at 20, the ring
        // runs from 0.9 to 1 and the gift counts as reached.
        _progress = DailyPuzzleEndGameProgress.Compute(System.Math.Max(0, total - suns), total, _config.Stages);
        view.Fill.Value = _progress.StartFill;
        view.MonthText.SetTextRtl(DailyPuzzleCalendarView.MonthNameOf(day));
        view.DayText.SetTextRtl(day.Day.ToString(CultureInfo.InvariantCulture));
        view.ShowAmount(string.Create(CultureInfo.InvariantCulture, $"+{suns}"));
    }

    void Celebrate()
    {
        // The tween also ends here when the ring stops short of the gift.
        if (!_progress.DidFillStage)
            return;
        view.CompletedParticle.Burst(Snippets);
        _sounds.PlayEndGameSetComplete();
    }
}
