namespace Tervin.Trellan.Look;

/// <summary>The rank that the ring around a player's picture tells.</summary>
public enum FrameRank
{
    Bronze,
    Silver,
    Gold,
    Diamond,
}
