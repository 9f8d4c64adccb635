namespace Tervin.Quassel.Monetization;

/// <summary>How much of the advertising a player misses by being offline; black is the most.</summary>
public enum Penalty
{
    None,
    Green,
    Yellow,
    Red,
    Black,
}
