namespace Velk.Economy.Offers.Club;

/// <summary>Where the player stands with the club.</summary>
public enum VelkClubState
{
    /// <summary>Not a member.</summary>
    Inactive = 0,

    /// <summary>Today's gift waits.</summary>
    ReadyToClaim = 1,

    /// <summary>Today's gift was taken; the next one comes at midnight.</summary>
    Countdown = 2,
}
