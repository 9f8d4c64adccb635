/*
 * Carries the name of a closed screen; ScreenTracker sends it only if that screen was listed as
 * open.
 */
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>A screen or popup has closed.</summary>
public sealed class ScreenClosedEvent(string screenName, bool participatedInLayoutAnim) : Event
{
    public string ScreenName => screenName;

    public bool ParticipatedInLayoutAnim => participatedInLayoutAnim;
}
