/*
 * Values that tell whether a stream waits, plays, pauses or has finished.
 */
namespace Tervin.Palvo.ServiceLocator;

public enum StreamState
{
    PendingPlay = 0,
    PendingPause = 10,
    Paused = 11,
    Playing = 20,
    Finished = 30,
}
