using Tervin.Quassel.Tools;

namespace Velk.Boosters;

/// <summary>When the board may be turned round.</summary>
[JsonSerializable]
public sealed class FlipParams
{
    [JsonAlias("minimum_level")]
    public int MinimumLevel = 2;
}
