using System.Numerics;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Tutorials;

namespace Velk.Modes.Daily;

/// <summary>Points at the menu's button when there is a daily puzzle for the first time.</summary>
public sealed class DailyPuzzleTutorial(bool isBig) : BaseTutorial
{
    /// <summary>The card stands above the play button instead of across it.</summary>
    static readonly Vector2 AbovePlay = new(0, 54);

    [Resolve] readonly IDailyPuzzleButtonAnchor _button = null!;
    [Resolve] readonly DailyPuzzleDataManager _data = null!;

    public override string Key => "daily-puzzle";

    public override bool HoistTargetAboveOverlay => true;

    public override TutorialDataModel BuildModel() => new()
    {
        Target = _button.ButtonRect,
        TextLocalizationKey = "MainMenuDpTutorialText",
        TextLocation = isBig ? TutorialTextLocation.Middle : TutorialTextLocation.Bottom,
        TextOffset = isBig ? Vector2.Zero : AbovePlay,
        StartDelayInSeconds = 0.5f,
        NeedsCloseButton = true,
        NeedsTouchBlocker = true,
        Arrow = new(_button.ButtonRect, BasicDirection.Down),
    };

    protected override void SubscribeTriggers()
    {
        this.FollowEvent<DailyPuzzleStateRefreshEvent>(Begin);
        this.FollowEvent<DailyPuzzleOpenCommand>(Complete);
    }

    protected override void UnsubscribeTriggers()
    {
        this.UnfollowEvent<DailyPuzzleStateRefreshEvent>(Begin);
        this.UnfollowEvent<DailyPuzzleOpenCommand>(Complete);
    }

    void Begin(DailyPuzzleStateRefreshEvent state)
    {
        if (!state.ShouldShow || IsCompleted)
            return;
        // Who knows the calendar from another computer needs no lesson.
        if (_data.HasEnteredBefore)
            Complete();
        else
            RequestRun();
    }
}
