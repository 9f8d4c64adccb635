using Tervin.Quassel.Tools;

namespace Velk.Butterfly;

/// <summary>The garden as it is stored.</summary>
[JsonSerializable]
public sealed class ButterflyEventData
{
    [JsonAlias("orange_count")]
    public int OrangeCount;

    [JsonAlias("golden_count")]
    public int GoldenCount;

    [JsonAlias("purple_count")]
    public int PurpleCount;

    [JsonAlias("blue_count")]
    public int BlueCount;

    /// <summary>Whose gift waits.</summary>
    [JsonAlias("ready_color")]
    public ButterflyColor ReadyRewardColor = ButterflyColor.None;

    /// <summary>Names that gift, in a way that never comes again. It stays when the gift was taken.</summary>
    [JsonAlias("ready_id")]
    public string ReadyRewardId = "";

    /// <summary>Whose gift was taken last.</summary>
    [JsonAlias("taken_color"), JsonIgnoreIfDefaultValue(ButterflyColor.None)]
    public ButterflyColor TakenRewardColor = ButterflyColor.None;

    [JsonAlias("last_rolled_level")]
    public int LastRolledLevel = -1;

    /// <summary>The player has been shown the gift that waits.</summary>
    [JsonAlias("auto_opened")]
    public bool AutoOpened;

    public bool IsFirstButterfly => Total == 0;

    public long Total => (long)OrangeCount + GoldenCount + PurpleCount + BlueCount;

    public int GetCount(ButterflyColor color) => color switch
    {
        ButterflyColor.Orange => OrangeCount,
        ButterflyColor.Golden => GoldenCount,
        ButterflyColor.Purple => PurpleCount,
        ButterflyColor.Blue => BlueCount,
        _ => 0,
    };

    public void IncrementCount(ButterflyColor color)
    {
        switch (color)
        {
            case ButterflyColor.Orange:
                OrangeCount++;
                break;
            case ButterflyColor.Golden:
                GoldenCount++;
                break;
            case ButterflyColor.Purple:
                PurpleCount++;
                break;
            case ButterflyColor.Blue:
                BlueCount++;
                break;
        }
    }
}
