using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.General;

/// <summary>One thing over the scene, from the moment when it is known to come until it has gone. See <see cref="Foreground"/>.</summary>
public sealed class Presence
{
    readonly SceneObject? _view;
    bool _isLeaving;

    internal Presence(SceneObject? view) => _view = view;

    /// <summary>What it shows, as long as that stands.</summary>
    internal SceneObject? View => _view.Exists() ? _view : null;

    internal bool IsComing { get; private set; } = true;

    /// <summary>How much of the cards below it is hidden, because two of them would shine through each other.</summary>
    internal float Cover { get; private set; }

    /// <summary>It begins to come, or to come back.</summary>
    public void Come() => (IsComing, _isLeaving) = (true, false);

    /// <summary>It stands: whatever dark it needs, it has brought along.</summary>
    public void Stand() => IsComing = false;

    /// <summary>It begins to leave. What it has hidden comes back when it is gone.</summary>
    public void Leave()
    {
        (IsComing, _isLeaving) = (false, true);
        if (View is { } view)
            Dusk.Fall(view);
    }

    /// <summary>It is out of sight while something else lies over the screen, and comes back after it.</summary>
    public void StepAside()
    {
        var needsDark = View?.GetInChildren<Shade>() != null;
        Leave();
        (IsComing, _isLeaving) = (needsDark, false);
    }

    /// <summary>It has gone, and whoever follows has said so.</summary>
    public void End() => Foreground.Remove(this);

    /// <summary>Takes the place of the cards below, as far as it stands there itself.</summary>
    public void HideCards(float share)
    {
        Cover = share;
        Foreground.ArrangeCards();
    }

    /// <summary>Hides its own card, or brings it back. What leaves unseen is not seen once more.</summary>
    internal void Yield(float share, bool isSudden)
    {
        // A question above all scenes shows itself whatever follows.
        if (_isLeaving || View is not { } view || view.Get<IOverlayCard>() != null)
            return;
        foreach (var stage in view.AllInChildren<CardStage>(includeInactive: true))
            stage.Yield(share, isSudden);
    }
}
