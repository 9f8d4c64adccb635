/*
 * Tells SwipeGestureDetector.Feed how a gesture goes on; None ends it just as Ended does.
 */
namespace Tervin.Trellan.General;

public enum SwipePointerPhase
{
    None = 0,
    Began = 1,
    Moved = 2,
    Ended = 3,
}
