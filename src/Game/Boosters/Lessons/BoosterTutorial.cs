/*
 * Holds what the lessons about helper buttons share, leaving level, button, text and command type
 * to subclasses. When a scene is ready, Ask requests a run if the player has come far enough;
 * BuildModel then describes the arrow and text. The helper's own command completes the lesson.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Tutorials;

namespace Velk.Boosters;

/// <summary>Shows a new helper's button once; whoever presses it has understood.</summary>
public abstract class BoosterTutorial<TCommand> : BaseTutorial where TCommand : Event
{
    [Resolve] protected readonly PowerUpParamsService settings = null!;
    [Resolve] readonly ProgressTracker _progress = null!;

    public override bool HoistTargetAboveOverlay => true;

    /// <summary>The level that brings the helper.</summary>
    protected abstract int Level { get; }

    protected abstract Transform? Button { get; }

    protected abstract string TextKey { get; }

    public override TutorialDataModel BuildModel() => new()
    {
        Target = Button,
        TextLocalizationKey = TextKey,
        TextLocation = TutorialTextLocation.Bottom,
        StartDelayInSeconds = 0.5f,
        NeedsCloseButton = true,
        NeedsTouchBlocker = true,
        Arrow = new TutorialArrowDataModel(Button, BasicDirection.Down),
    };

    protected override void SubscribeTriggers()
    {
        this.FollowStream<SceneLoadingStream>(Ask, SceneLoadingStream.Order.SceneReady);
        // The command is only the wish for the helper, sent before payment, so a press completes
        // the lesson even if nothing is paid.
        this.FollowEvent<TCommand>(Complete);
    }

    protected override void UnsubscribeTriggers()
    {
        this.UnfollowStream<SceneLoadingStream>(Ask);
        this.UnfollowEvent<TCommand>(Complete);
    }

    void Ask(SceneLoadingStream stream)
    {
        try
        {
            // Not only on the exact level: with Level 5, a player on level 8 is still asked.
            if (_progress.CurrentLevel >= Level)
                RequestRun();
        }
        finally
        {
            // Ends the stream whether or not a run was requested, and even if the check throws.
            stream.End();
        }
    }
}
