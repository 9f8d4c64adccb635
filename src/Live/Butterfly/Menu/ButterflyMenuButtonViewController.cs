/*
 * Keeps the menu's butterfly button up to date and opens the event when it is pressed. The base
 * class is given icon, place and priority through the overrides; Refresh supplies the note, first
 * from a snapshot and then from each state event.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Texts;

namespace Velk.Butterfly;

/// <summary>Leads from the menu to the garden.</summary>
public sealed class ButterflyMenuButtonViewController : EventButtonController, IInitializable, IDismissible
{
    const int BUTTON_PRIORITY = 100;

    [Resolve] readonly IRightDoubleEdgedButtonHolder _column = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly ButterflyEventConfig _config = null!;
    [Resolve] readonly ButterflyEventController _butterfly = null!;

    public override int Priority => BUTTON_PRIORITY;

    protected override string Icon => ButterflyLook.IconOf(_butterfly.ActiveColor);

    protected override Vista Vista => Vista.Canyon;

    protected override IDoubleEdgedButtonHolder Column => _column;

    public void Initialize()
    {
        this.FollowEvent<ButterflyEventStateRefreshEvent>(Refresh);
        // Events tell only of changes, so the state at the start is fetched here in the same form.
        Refresh(_butterfly.Snapshot());
        // Decided once per start: a player at level 9 with a MinLevel of 10 gets no button.
        Show(_progress.CurrentLevel >= _config.MinLevel);
    }

    public void Dismiss() => this.UnfollowEvent<ButterflyEventStateRefreshEvent>(Refresh);

    protected override void Press() => this.SendEvent(new ButterflyEventOpenCommand());

    void Refresh(ButterflyEventStateRefreshEvent refreshed)
    {
        // The icon follows the active color, which may have changed with the state.
        ShowLook();
        if (refreshed.State == ButterflyState.Ready)
            ShowNote(Localization.GetText("ClaimText"), isClaim: true);
        else
            ShowNote(refreshed.State == ButterflyState.Waiting ? TimerText.Format(refreshed.WaitingRemaining) : "");
    }
}
