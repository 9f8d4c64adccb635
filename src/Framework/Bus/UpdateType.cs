namespace Tervin.Palvo.ServiceLocator;

/// <summary>How often an <see cref="UpdatingTimer"/> ticks.</summary>
public enum UpdateType
{
    Secondly = 0,
    Minutely = 1,

    /// <summary>Every hour while more than a day is left, then every second.</summary>
    DayCappedSecondly = 2,

    /// <summary>As often as a text such as "3h 12m" changes: every hour, every minute, every second.</summary>
    TwoMostSignificant = 3,

    CustomInterval = 4,
}
