namespace Tervin.Trellan.Rewards;

/// <summary>What a player can be given. The numbers stand in stored data.</summary>
public enum RewardType
{
    None = 0,
    Coin = 1,

    /// <summary>Points of the voyage.</summary>
    Voyage = 2,
    Hint = 10,
    Magnet = 20,
    Fireworks = 30,

    /// <summary>Minutes of doubled progress on the word trail.</summary>
    TimedDoubleTrail = 40,

    /// <summary>Points towards the gift of the endless offer.</summary>
    EndlessOffer = 50,

    /// <summary>Shown among rewards, but nothing that is counted.</summary>
    ProOffer = 100,
}
