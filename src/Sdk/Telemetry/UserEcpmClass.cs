namespace Tervin.Quassel.GameData;

/// <summary>What advertisers seem to pay for a player's views, compared with others in the country.</summary>
public enum UserEcpmClass
{
    Low = 0,
    Mid = 1,
    High = 2,
}
