using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Offers.NoAds;

/// <summary>The offer to end the ads in the menu. While there is a discount it tells how long.</summary>
public sealed class RemoveAdsMenuButton : EventButtonController, IInitializable, IDismissible
{
    [Resolve] readonly IRightDoubleEdgedButtonHolder _column = null!;
    [Resolve] readonly RemoveAdsService _service = null!;

    public override int Priority => 90;

    protected override string Icon => Icons.NoAds;

    protected override Vista Vista => Vista.Lake;

    protected override IDoubleEdgedButtonHolder Column => _column;

    public void Initialize()
    {
        // Before the club's button asks for a place: whoever joins the club sees no ads any more, and the column holds four.
        this.FollowEvent<RemoveAdsStateRefreshEvent>(Refresh);
        this.FollowTimer<RemoveAdsDiscountTimer>(ShowTime);
        Refresh();
    }

    public void Dismiss()
    {
        this.UnfollowEvent<RemoveAdsStateRefreshEvent>(Refresh);
        this.UnfollowTimer<RemoveAdsDiscountTimer>(ShowTime);
    }

    protected override void Press() => this.SendEvent(new RemoveAdsOpenCommand());

    void Refresh()
    {
        Show(_service.State.ShouldShowButton);
        ShowTime();
    }

    void ShowTime() => ShowNote(_service.TimeRemaining > TimeSpan.Zero ? TimerText.Format(_service.TimeRemaining) : "");
}
