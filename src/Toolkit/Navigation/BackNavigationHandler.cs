using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>The back key and the swipe from the edge: they close the top popup; without one, the key means “OK” to a lesson, or leads home and then out.</summary>
public sealed class BackNavigationHandler : IInitializable, IDismissible
{
    [Resolve] readonly MonoActionManager _mono = null!;
    [Resolve] readonly PopupStack _popupStack = null!;
    [Resolve] readonly MenuNavigator _menuNavigator = null!;
    [Resolve] readonly SceneLoader _sceneLoader = null!;
    [Resolve] readonly ScreenTracker _screenTracker = null!;
    [Resolve] readonly IAppBackgrounder _backgrounder = null!;
    readonly SwipeGestureDetector _swipe = new(edgeZoneFraction: 0.06f, minHorizontalFraction: 0.15f, horizontalDominanceRatio: 2);

    public void Initialize() => _mono.AddUpdateListener(Tick);

    public void Dismiss() => _mono.RemoveUpdateListener(Tick);

    void Tick()
    {
        if (Input.IsPressed(Key.Escape))
            HandleBack();
        FeedSwipe();
    }

    void HandleBack()
    {
        if (_popupStack.CloseTopIfDismissible() || _popupStack.TryAcceptLesson?.Invoke() == true)
            return;
        switch (_screenTracker.CurrentScene)
        {
            case Scene.Game or Scene.DailyGame:
                _menuNavigator.ReturnToMenu();
                break;
            // Who presses twice on the way home, or just after "play", wants to keep the window.
            case Scene.Menu when !_sceneLoader.TransitionPending:
                _backgrounder.MoveToBackground();
                break;
        }
    }

    void FeedSwipe()
    {
        for (var i = 0; i < Input.Events.Count; i++)
        {
            var input = Input.Events[i];
            // A finger that finds nothing to close, or a cover over it, has no swipe under way when the next popup comes.
            var phase = _popupStack.HasOpenPopup && !Input.IsTaken ? PhaseOf(input) : SwipePointerPhase.Ended;
            if (_swipe.Feed(input.Position, Screen.Pixels, phase))
                _popupStack.CloseTopIfDismissible();
        }
    }

    static SwipePointerPhase PhaseOf(in InputEvent input) => input switch
    {
        { Kind: InputKind.PointerDown, Button: PointerButton.Left } when !Input.IsTooEarly(input.Position) => SwipePointerPhase.Began,
        { Kind: InputKind.PointerUp or InputKind.PointerCancel or InputKind.PointerLeave } => SwipePointerPhase.Ended,
        _ => SwipePointerPhase.Moved,
    };
}
