using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Tutorials;
using Velk.Board.Layouts;
using Velk.Board.Session;

namespace Velk.Boosters.WordBank;

/// <summary>Shows where bonus words go, as soon as there is a bank for them.</summary>
public sealed class WordBankUnlockTutorial : BaseTutorial
{
    [Resolve] readonly IWordBankButtonAnchor _anchor = null!;
    [Resolve] readonly GameUILayoutController _layout = null!;

    UnlockReason _lastReason;

    public override string Key => "word-bank";

    public override bool HoistTargetAboveOverlay => true;

    public override TutorialDataModel BuildModel() => new()
    {
        Target = _anchor.ButtonRect,
        TextLocalizationKey = _lastReason == UnlockReason.LevelThreshold ? "ExtraWordsForcedTutorialText" : "ExtraWordsFoundTutorialText",
        TextPlace = _layout.PlaceLesson(isBesideCorner: true),
        StartDelayInSeconds = 0.5f,
        NeedsFade = false,
        NeedsCloseButton = true,
        // Over the helpers, the card itself stands beside the bank.
        Arrow = _layout.HasRoomForLesson ? new TutorialArrowDataModel(_anchor.ButtonRect, BasicDirection.Down) : null,
    };

    protected override void SubscribeTriggers()
    {
        this.FollowEvent<WordBankUnlockedEvent>(Ask);
        this.FollowEvent<BonusWordFoundEvent>(AskAgain);
        this.FollowEvent<WordBankOpenCommand>(Complete);
    }

    protected override void UnsubscribeTriggers()
    {
        this.UnfollowEvent<WordBankUnlockedEvent>(Ask);
        this.UnfollowEvent<BonusWordFoundEvent>(AskAgain);
        this.UnfollowEvent<WordBankOpenCommand>(Complete);
    }

    void Ask(WordBankUnlockedEvent unlocked) => Ask(unlocked.Reason);

    // Another lesson, or the end of the level, may have come in between.
    void AskAgain()
    {
        if (_anchor.ButtonRect != null)
            Ask(UnlockReason.FirstBonusWord);
    }

    void Ask(UnlockReason reason)
    {
        _lastReason = reason;
        RequestRun();
    }
}
