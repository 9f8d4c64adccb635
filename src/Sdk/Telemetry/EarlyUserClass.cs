namespace Tervin.Quassel.GameData;

/// <summary>What a player seems to become, or already is.</summary>
public enum EarlyUserClass
{
    None = 0,
    Normal = 1,
    Potential = 2,
    Buyer = 3,
    Subscriber = 4,
}
