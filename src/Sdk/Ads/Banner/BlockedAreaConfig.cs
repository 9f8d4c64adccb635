using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>A strip at the bottom of the screen in which the device takes no touches.</summary>
[JsonSerializable]
sealed class BlockedAreaConfig
{
    public float height;
    public BlockedAreaType heightType;
}
