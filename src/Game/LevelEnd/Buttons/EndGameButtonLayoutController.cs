using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;

namespace Velk.LevelEnd;

/// <summary>The screen between two levels. For other features it is a place for buttons like the menu.</summary>
public sealed class EndGameButtonLayoutController : ButtonLayoutController
{
    const string SCREEN_NAME = nameof(EndGameButtonLayoutController);

    /// <summary>Whoever still taps on the board must not leave the screen before having seen it.</summary>
    const float BlockedTime = 0.5f;

    [Resolve] readonly ScreenTracker _screens = null!;
    [Resolve] readonly DelayViewController _delay = null!;
    Presence? _arrival;

    public override void Initialize()
    {
        base.Initialize();
        view.ClickBlocker.Active = true;
        _delay.Open(new DelayViewModel(BlockedTime, () =>
        {
            if (isOpen)
                view.ClickBlocker.Active = false;
        }));
    }

    protected override void Build()
    {
        base.Build();
        // Its evening follows on what was dark before. Once it stands, it is a scene like the menu.
        _arrival = Foreground.Expect();
        viewOperator!.OnCompletedOpening += _arrival.End;
        viewOperator.OnStartedOpening += () => _screens.SetScreenOpened(SCREEN_NAME, null, participatesInLayoutAnim: true);
        viewOperator.OnCompletedClosing += () => _screens.SetScreenClosed(SCREEN_NAME, participatedInLayoutAnim: true);
    }

    protected override void OnDismiss()
    {
        _arrival?.End();
        if (isOpen)
            _screens.SetScreenClosed(SCREEN_NAME, participatedInLayoutAnim: true);
    }

    protected override bool IsSelfScreen(string screenName) => screenName == SCREEN_NAME;
}
