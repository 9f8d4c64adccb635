/*
 * Opens the offer's button in the bottom left corner of the game layout and passes its clicks to
 * the controller. Build prepares the view: it binds the click and lets Rise move and fade the
 * button while it opens and closes.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Levels;
using Velk.Board.Layouts;

namespace Velk.Boosters.Offer;

public sealed class InGameRewardedViewController : ViewController<InGameRewardedView>
{
    const float OpenDurationSeconds = 0.35f;
    const float CloseDurationSeconds = 0.25f;

    [Resolve] readonly GameUILayoutController _gameUILayout = null!;
    /// <summary>
    /// Lazy breaks a ring: the controller needs the side effects, they need this class, and it
    /// needs the controller.
    /// </summary>
    [Resolve] readonly Lazy<InGameRewardedController> _controller = null!;
    [Resolve] readonly InGameRewardedAudioSource _audio = null!;
    [Resolve] readonly InteractionManager _interactionMgr = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    public InGameRewardedView? View => view;

    public void Appear()
    {
        // Without an open layout there is no holder for the button, so no sound is played either.
        if (!_gameUILayout.isOpen)
            return;
        Open(_gameUILayout, _gameUILayout.BottomLeftButtonHolder);
        _audio.PlayEntry();
    }

    protected override void Build()
    {
        _clicks.Bind(view.Button, Click);
        // Starts unseen and 60 units below its place.
        view.Rise(0);
        viewOperator!.OpeningDuration = OpenDurationSeconds;
        viewOperator.ClosingDuration = CloseDurationSeconds;
        viewOperator.WhileOpening += view.Rise;
        viewOperator.WhileClosing += view.Rise;
    }

    void Click()
    {
        if (!_interactionMgr.IsBlocked(InteractionGroup.UI))
            _controller.Value.OnClick();
    }
}
