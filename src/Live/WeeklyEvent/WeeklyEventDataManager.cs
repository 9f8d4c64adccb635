using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.General;

namespace Velk.WeeklyEvent;

/// <summary>What the player has done in one event.</summary>
[JsonSerializable]
public sealed class WeeklyEventData
{
    public int CollectedItems;

    /// <summary>A bit for each stage whose gift was given.</summary>
    public int ClaimedMask;

    /// <summary>How the event looks; fixed when it is first seen.</summary>
    public string? Theme;

    /// <summary>A bit for each phase in which the popup has been open.</summary>
    public int AutoOpenMask;
}

/// <summary>Keeps what the player has collected in the last events; each language has its own.</summary>
public sealed class WeeklyEventDataManager : EventRecords<WeeklyEventData>
{
    protected override string Domain => "WeeklyEvent";

    protected override int MaxEvents => 20;

    public int GetCollectedItems(string eventKey) => Get(eventKey)?.CollectedItems ?? 0;

    /// <summary>Testers also take away.</summary>
    public void AddCollectedItems(string eventKey, int count) => Change(eventKey, record => record.CollectedItems += count);

    public void ClaimStage(string eventKey, int stageIndex) => Change(eventKey, record => record.ClaimedMask |= 1 << stageIndex);

    public bool HasAutoOpened(string eventKey, int stateBit) => StageRewardHelper.IsClaimed(Get(eventKey)?.AutoOpenMask ?? 0, stateBit);

    public void MarkAutoOpened(string eventKey, int stateBit) => Change(eventKey, record => record.AutoOpenMask |= 1 << stateBit);

    public void SetTheme(string eventKey, string themeKey) => Change(eventKey, record => record.Theme = themeKey);
}
