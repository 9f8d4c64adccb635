using Tervin.Palvo.ServiceLocator;

namespace Velk.Economy.Offers.Club;

/// <summary>Opens the club.</summary>
public sealed class VelkClubOpenCommand : Event
{
    /// <summary>Whether a free trial may be offered; not to somebody who came to pay.</summary>
    public bool AllowTrial { get; init; } = true;
}

/// <summary>The player has joined or left, or the daily gift has come or gone.</summary>
public sealed class VelkClubStateRefreshEvent : Event;

/// <summary>Runs until the next gift.</summary>
public sealed class VelkClubMidnightTimer : UpdatingTimer;
