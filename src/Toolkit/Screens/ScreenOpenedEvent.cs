using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>A screen or popup begins to open; what lies below it may make room.</summary>
public sealed class ScreenOpenedEvent(string screenName, string[]? ignoredLayoutItems, bool participatesInLayoutAnim) : Event
{
    public string ScreenName => screenName;

    /// <summary>What stays in its place although the screen opens.</summary>
    public string[] IgnoredLayoutItems { get; } = ignoredLayoutItems ?? [];

    public bool ParticipatesInLayoutAnim => participatesInLayoutAnim;
}
