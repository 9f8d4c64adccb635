/*
 * Tells a running bonus round from an ended one; the default is Playing.
 */
namespace Velk.Modes.Bonus;

public enum LevelPhase
{
    Playing = 0,
    Ended = 1,
}
