/*
 * Opens the bank's button in the menu's right column if the bank is unlocked, and keeps it in step
 * with the tracker. Build wires the click, which plays sound and haptics and sends a
 * WordBankOpenCommand, then draws the first state. A claim draws it again.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;

namespace Velk.Boosters.WordBank;

/// <summary>The way to the bank from the menu, for those who have one.</summary>
public sealed class WordBankMenuButtonViewController : ViewController<WordBankMenuButtonView>, IMenuEventButton, IInitializable, IDismissible
{
    const int BUTTON_PRIORITY = 110;

    [Resolve] readonly IRightDoubleEdgedButtonHolder _buttonHolder = null!;
    [Resolve] readonly WordBankTracker _tracker = null!;
    [Resolve] readonly UIAudioSource _uiAudio = null!;
    [Resolve] readonly UIHapticSource _uiHaptic = null!;
    [Resolve] readonly ScreenTracker _screenTracker = null!;

    public Transform ViewTransform => view.Transform;

    public int Priority => BUTTON_PRIORITY;

    protected override bool hasSafeArea => false;

    protected override bool hasFade => false;

    protected override bool affectedByBanner => false;

    public void Initialize()
    {
        // One look is enough where ShowMenuTitle is set: there the tracker follows neither the
        // found words nor the scene stream, the two things that unlock a bank.
        if (!_tracker.IsUnlocked)
            return;
        _buttonHolder.Open(this);
        this.FollowEvent<WordBankClaimedEvent>(Refresh);
    }

    public void Dismiss() => this.UnfollowEvent<WordBankClaimedEvent>(Refresh);

    protected override void Build()
    {
        view.Button.ButtonClickEvent += () =>
        {
            _uiAudio.PlayClick();
            _uiHaptic.PlayClick();
            this.SendEvent(new WordBankOpenCommand("button", _screenTracker.GetEntryScreenName()));
        };
        Refresh();
    }

    void Refresh()
    {
        // A claim may be announced before the view is built. Nothing is lost then, as Build ends
        // with a Refresh of its own.
        if (view != null)
            view.Show(_tracker.Fill, _tracker.IsReadyToCollect ? Localization.GetText("ClaimText") : "");
    }
}
