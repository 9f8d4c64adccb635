/*
 * Shows the bank in the menu's right column once it is unlocked, with its state read from the
 * tracker. It draws on Initialize and again after a claim, while a press only sends a
 * WordBankOpenCommand for the popup's controller.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;

namespace Velk.Boosters.WordBank;

/// <summary>The way to the bank from the menu, for those who have one. Its rim fills with it.</summary>
public sealed class WordBankMenuButton : EventButtonController, IInitializable, IDismissible
{
    [Resolve] readonly IRightDoubleEdgedButtonHolder _column = null!;
    [Resolve] readonly WordBankTracker _tracker = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    public override int Priority => 110;

    protected override string Icon => Icons.WordBank;

    protected override Vista Vista => Vista.Canyon;

    protected override IDoubleEdgedButtonHolder Column => _column;

    /// <summary>
    /// The tracker must have loaded its stored bank by now: until then IsUnlocked is false, and the
    /// button would stay hidden until a claim.
    /// </summary>
    public void Initialize()
    {
        this.FollowEvent<WordBankClaimedEvent>(Refresh);
        Refresh();
    }

    public void Dismiss() => this.UnfollowEvent<WordBankClaimedEvent>(Refresh);

    protected override void Press() => this.SendEvent(new WordBankOpenCommand("button", _screens.GetEntryScreenName()));

    void Refresh()
    {
        Show(_tracker.IsUnlocked);
        // A waiting gift reads as 1, even if the target has since been raised above the progress.
        ShowProgress(_tracker.Fill);
        ShowBadge(_tracker.IsReadyToCollect ? "!" : "");
        ShowNote(_tracker.IsReadyToCollect ? Localization.GetText("ClaimText") : "", isClaim: true);
    }
}
