using Tervin.Palvo.ServiceLocator;

namespace Velk.FortuneWheel;

/// <summary>The wheel stands differently now.</summary>
public sealed class StateChangedEvent(StateType state) : Event
{
    public StateType State => state;
}

/// <summary>A new wheel has begun.</summary>
public sealed class PeriodResetEvent : Event;

/// <summary>Runs until the next wheel, or until the first one.</summary>
public sealed class FortuneWheelCountdownTimer : UpdatingTimer;
