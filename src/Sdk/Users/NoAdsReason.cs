namespace Tervin.Quassel.GameData;

/// <summary>Why a player sees no ads for a while.</summary>
public enum NoAdsReason
{
    Default = 0,
    Reengagement = 1,
}
