/*
 * Shows on the end screen the picture of a place under a sheet that opens by the share of the
 * set's levels that are finished. Initialize opens the view only with a voyage config and an open
 * layout, and Build sets it to the state before the finished level. AnimateProgressFill then moves
 * it one level on and, if that completes the set, goes over to RevealLocation. PrepareForScaleUp
 * stops both tweens and hides what lies around the picture.
 */
using System.Globalization;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Texts;
using Velk.Progression.Voyage;

namespace Velk.LevelEnd;

/// <summary>Shows how near the next place is, and that it is reached.</summary>
public sealed class NextVoyageViewController : ViewController<NextVoyageView>, IGlowTarget, IInitializable
{
    const double RevealTime = 0.3;

    [Resolve] readonly IFullscreenButtonLayoutController _layout = null!;
    [Resolve] readonly EndGameProgressData _progress = null!;
    [Resolve] readonly BackgroundProvider _backgrounds = null!;
    [Resolve] readonly EndGameAudioSource _sounds = null!;
    [Resolve(false)] readonly VoyageConfig? _voyage;

    Tween? _fill;
    Tween? _reveal;

    public NextVoyageView? View => view;

    /// <summary>Whether the player has seen how near the next place is now.</summary>
    public bool HasShownProgress { get; private set; }

    public Transform? CenterTarget => view?.CenterTarget;

    public Transform? FlashLayer => view?.FlashLayer;

    public void Initialize()
    {
        if (_voyage != null && _layout.isOpen)
            Open(_layout.ViewController, _layout.CenterHolder);
    }

    /// <summary>Rolls the sheet up by the level that was finished.</summary>
    public void AnimateProgressFill(float duration)
    {
        // Without a voyage config the view is not opened by Initialize; the call then plays
        // nothing and HasShownProgress stays false.
        if (!isOpen)
            return;
        _fill?.Kill();
        _sounds.PlayEndGameProgress();
        // LevelWithinSet counts from 0, so it equals the levels finished before this one. With 4
        // of 10 the sheet goes from 0.4 to 0.5, and the badge changes from "4/10" to "5/10"
        // halfway through.
        var fill = Tweens.Sequence()
            .Append(view.Fill.OpenTo(ShareOf(_progress.LevelWithinSet + 1), duration))
            .Call(duration / 2, () => ShowLevels(_progress.LevelWithinSet + 1));
        _fill = fill.TiedTo(view.Object);
        _fill.OnComplete(() =>
        {
            HasShownProgress = true;
            if (_progress.SetCompleted)
                RevealLocation();
        });
    }

    /// <summary>Leaves nothing but the picture on its paper.</summary>
    public void PrepareForScaleUp()
    {
        if (!isOpen)
            return;
        // Stopped before anything is hidden: a fill that ran on to its end could call
        // RevealLocation, which switches the new location's label and the particles on again.
        _fill?.Kill();
        _reveal?.Kill();
        view.Explore.Object.Active = false;
        view.Fill.Object.Active = false;
        view.NewLocation.Object.Active = false;
        view.CompletedParticle.Active = false;
    }

    protected override void Build()
    {
        ShowLevels(_progress.LevelWithinSet);
        view.Explore.Name.SetTextRtl(_progress.SetName);
        view.NewLocation.Name.SetTextRtl(_progress.NextSetName);
        view.NewLocation.Badge.Text = _voyage is { NewLocationBonus: > 0 } ? _voyage.NewLocationBonus.ToString(CultureInfo.InvariantCulture) : "";
        // Whoever has finished a place is in the next one already.
        if ((_progress.SetCompleted ? _backgrounds.GetCurrent() : _backgrounds.GetNext()) is { } scenery)
            view.LocationImage.Show(scenery);
        view.Fill.Open = ShareOf(_progress.LevelWithinSet);
    }

    void RevealLocation()
    {
        view.NewLocation.Object.Active = true;
        view.CompletedParticle.Active = true;
        _sounds.PlayEndGameSetComplete();
        // The old texts fade out until 0.3 s. The new place is announced at that moment, while the
        // explore group is invisible, and the group fades back in until 0.6 s. The new location's
        // label overlaps both, from 0.1 to 0.4 s.
        _reveal = Tweens.Sequence()
            .Insert(0, view.ExploreGroup.FadeTo(0, RevealTime))
            .Insert(0, view.FillGroup.FadeTo(0, RevealTime))
            .Call(RevealTime, view.AnnounceNewLocation)
            .Insert(RevealTime, view.ExploreGroup.FadeTo(1, RevealTime))
            .Insert(0.1, view.NewLocationGroup.FadeTo(1, RevealTime).From(0))
            .TiedTo(view.Object);
    }

    void ShowLevels(int count) =>
        view.Explore.Badge.Text = string.Create(CultureInfo.InvariantCulture, $"{count}/{_progress.GameCount}");

    /// <summary>
    /// GameCount is 0 for an unknown set, which gives a share of 0 instead of a division by zero.
    /// The cast keeps the fraction: 3 of 12 is 0.25.
    /// </summary>
    float ShareOf(int levels) => _progress.GameCount > 0 ? (float)levels / _progress.GameCount : 0;
}
