using Tervin.Palvo.ServiceLocator;

namespace Velk.Race;

/// <summary>Opens the invitation.</summary>
public sealed class RaceOpenIntroCommand : Event;

/// <summary>Opens the race.</summary>
public sealed class RaceOpenViewCommand : Event;

/// <summary>Something about the race has changed: look again.</summary>
public sealed class RaceStateRefreshEvent : Event;

/// <summary>The player has begun a race.</summary>
public sealed class RaceAcceptedEvent(int startLevel) : Event
{
    public int StartLevel => startLevel;
}

/// <summary>Another race follows the one that is over.</summary>
public sealed class RaceRestartedEvent(int startLevel) : Event
{
    public int StartLevel => startLevel;
}

/// <summary>The player learns who has won.</summary>
public sealed class RaceCompletedEvent(RaceCompletionMetrics metrics) : Event
{
    public RaceCompletionMetrics Metrics => metrics;
}

/// <summary>Runs to the end of the race day.</summary>
public sealed class RaceUpdateTimer : UpdatingTimer;
