/*
 * Puts the portrait button into the menu's layout, opens the profile on a click and keeps the
 * portrait current. Initialize follows the events that can change name, face or frame, and opens
 * the view if the layout is open already. Build draws the portrait once; after that each event
 * draws it again through ShowPlayer.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Velk.Progression.Voyage;

namespace Velk.Profile;

/// <summary>Leads from the menu to the player's card.</summary>
public sealed class ProfileButtonViewController : ViewController<ProfileButtonView>, IInitializable, IDismissible
{
    [Resolve] readonly IFullscreenButtonLayoutController _layout = null!;
    [Resolve] readonly AvatarProvider _avatars = null!;
    [Resolve] readonly MemberFrameProvider _frames = null!;
    [Resolve(false)] readonly VoyageService? _voyage;
    [Resolve] readonly ProfileViewController _profile = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    public void Initialize()
    {
        this.FollowEvent<ProfileChangedEvent>(ShowPlayer);
        // The voyage service may be absent. Dismiss makes the same check, so that it unfollows
        // just what was followed here.
        if (_voyage != null)
            this.FollowEvent<VoyageStatusChangedEvent>(ShowPlayer);
        if (_layout.isOpen)
            Open(_layout.ViewController, _layout.TopRightSecondButtonHolder);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<ProfileChangedEvent>(ShowPlayer);
        if (_voyage != null)
            this.UnfollowEvent<VoyageStatusChangedEvent>(ShowPlayer);
    }

    protected override void Build()
    {
        _clicks.Bind(view.Button, () => _profile.Open(forceOpen: false, queuePriority: 0));
        ShowPlayer();
    }

    /// <summary>
    /// Events can arrive while there is no view: they are then dropped, and Build catches up by
    /// calling this itself.
    /// </summary>
    void ShowPlayer() => view?.Portrait.Show(_frames.GetCurrent(), _avatars.GetCurrent());
}
