using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Bars;

/// <summary>One stage of a long collection: how many things reach it, and what it gives.</summary>
[JsonSerializable]
public sealed class StageConfig
{
    /// <summary>Counted from the beginning, not from the stage before.</summary>
    [JsonAlias("n")]
    public int RequiredItems;

    /// <summary>Such as "coin:100".</summary>
    [JsonAlias("r")]
    public string Rewards = "";
}
