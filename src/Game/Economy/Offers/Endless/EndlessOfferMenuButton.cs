/*
 * Keeps the menu button in step with the offer. Refresh events and timer ticks both end in the
 * same Refresh, which reads the controller anew and stores nothing, so it can run at any time and
 * in any order.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Offers.Endless;

/// <summary>Leads from the menu to the train, and tells when its front wagon can be opened without paying.</summary>
public sealed class EndlessOfferMenuButton : EventButtonController, IInitializable, IDismissible
{
    [Resolve] readonly IRightDoubleEdgedButtonHolder _column = null!;
    [Resolve] readonly EndlessOfferController _offer = null!;

    public override int Priority => 120;

    protected override string Icon => Icons.Train;

    protected override Vista Vista => Vista.Canyon;

    protected override IDoubleEdgedButtonHolder Column => _column;

    public void Initialize()
    {
        this.FollowEvent<EndlessOfferStateRefreshEvent>(Refresh);
        this.FollowTimer<EndlessOfferUpdateTimer>(Refresh);
        // Draws the present state now, without waiting for the next event or tick.
        Refresh();
    }

    public void Dismiss()
    {
        this.UnfollowEvent<EndlessOfferStateRefreshEvent>(Refresh);
        this.UnfollowTimer<EndlessOfferUpdateTimer>(Refresh);
    }

    protected override void Press() => this.SendEvent(new EndlessOfferOpenCommand());

    void Refresh()
    {
        Show(_offer.ShouldShow);
        // Null when no period is active or it has no steps; null equals neither Iap nor Free
        // below.
        var price = _offer.CurrentStep?.ClaimType;
        ShowBadge(price == EndlessOfferClaimType.Iap ? "" : "!");
        // A free wagon shows the claim text in place of the time. One that costs a video has the
        // badge but keeps the countdown.
        if (price == EndlessOfferClaimType.Free)
            ShowNote(Localization.GetText("ClaimText"), isClaim: true);
        else
            ShowNote(TimerText.Format(_offer.TimeRemaining));
    }
}
