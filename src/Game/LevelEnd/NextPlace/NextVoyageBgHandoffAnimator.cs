/*
 * Holds up the unloading of the scene while the poster of a new place grows over the background. A
 * PlayCommand sets _willPlay, which HandOver reads when the scene begins to unload. Only with a
 * completed set, a poster and an open background does the poster grow; otherwise the stream ends
 * at once. HandOver and Dismiss both let the stream go through End.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General;
using Tervin.Trellan.Play;

namespace Velk.LevelEnd;

/// <summary>On the way to the next level the scene changes without a fade; a new place grows out of its poster.</summary>
public sealed class NextVoyageBgHandoffAnimator : IInitializable, IDismissible
{
    [Resolve] readonly BackgroundViewController _background = null!;
    [Resolve] readonly BackgroundProvider _backgrounds = null!;
    [Resolve] readonly EndGameButtonLayoutController _layout = null!;
    [Resolve] readonly NextVoyageViewController _next = null!;
    [Resolve] readonly EndGameProgressData _progress = null!;
    [Resolve] readonly EndGameAudioSource _sounds = null!;

    bool _willPlay;
    Tween? _growth;
    SceneUnloadingStream? _held;

    public void Initialize()
    {
        this.FollowEvent<PlayCommand>(Expect, int.MinValue);
        this.FollowStream<SceneUnloadingStream>(HandOver, SceneUnloadingStream.Order.First);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<PlayCommand>(Expect);
        this.UnfollowStream<SceneUnloadingStream>(HandOver);
        _growth?.Kill();
        // Lets a held stream go even if the growth was cut short, or the unloading would wait for
        // it.
        End();
    }

    void Expect() => _willPlay = true;

    void HandOver(SceneUnloadingStream stream)
    {
        _held = stream;
        // Holds for each way into a level, also when no poster grows.
        if (_willPlay)
            stream.SkipTransition = true;
        if (!_willPlay || !_progress.SetCompleted || _next.View is not { } view || !_background.isOpen)
        {
            End();
            return;
        }

        _next.PrepareForScaleUp();
        _sounds.PlayEndGameNewSetOpening();
        _layout.CloseAnimated([EndScreenTemplates.Center], null);
        _growth = view.GrowOver(_background.BackgroundImageRect).OnComplete(() =>
        {
            // Changed only when the poster covers the background, so the switch is not seen.
            // Without a current scenery the old one stays.
            if (_backgrounds.GetCurrent() is { } scenery)
                _background.SetBackground(scenery);
            End();
        });
    }

    void End()
    {
        // The field is emptied first, so a second call, as from Dismiss after a finished growth,
        // finds nothing and the stream ends once.
        var held = _held;
        _held = null;
        held?.End();
    }
}
