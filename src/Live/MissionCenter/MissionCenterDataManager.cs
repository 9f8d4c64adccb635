using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;

namespace Velk.MissionCenter;

/// <summary>What the player has done in one city.</summary>
[JsonSerializable]
public sealed class MissionCenterData
{
    /// <summary>A bit for each mission whose stamps were taken.</summary>
    public int ClaimedMask;

    /// <summary>A bit for each mission that was reported as reached.</summary>
    public int EarnedMask;

    /// <summary>A bit for each stage whose reward was given.</summary>
    public int RewardedMask;

    /// <summary>The popup has opened by itself in this city.</summary>
    public bool AutoOpened;

    public static int BitOf(int stage, int slot) => 1 << stage * MissionCenterConfig.STAGES + slot;
}

/// <summary>Keeps what was done in the last cities. The tour is the same in every language.</summary>
public sealed class MissionCenterDataManager : EventRecords<MissionCenterData>
{
    const string DOMAIN = "MissionCenter";
    const string BASELINE_KEY = "baseline_key";

    [Resolve] readonly PersistentDataManager _store = null!;

    /// <summary>The city whose missions count from the marked totals; empty before the first.</summary>
    public string BaselineKey
    {
        get => _store.Get(BASELINE_KEY, DOMAIN, "")!;
        set => _store.Set(BASELINE_KEY, DOMAIN, value);
    }

    protected override string Domain => DOMAIN;

    protected override int MaxEvents => 10;

    protected override bool IsPerLanguage => false;

    public void ClaimCell(string eventKey, int stage, int slot) => Change(eventKey, record => record.ClaimedMask |= MissionCenterData.BitOf(stage, slot));

    public void MarkEarned(string eventKey, int stage, int slot) => Change(eventKey, record => record.EarnedMask |= MissionCenterData.BitOf(stage, slot));

    /// <summary>The stage's reward was given, and with it everything in the stage is done.</summary>
    public void MarkRewarded(string eventKey, int stage) => Change(eventKey, record =>
    {
        record.RewardedMask |= 1 << stage;
        for (var slot = 0; slot < MissionCenterConfig.STAGES; slot++)
            record.ClaimedMask |= MissionCenterData.BitOf(stage, slot);
    });

    public bool HasOpened(string eventKey) => Get(eventKey)?.AutoOpened ?? false;

    public void MarkOpened(string eventKey) => Change(eventKey, static record => record.AutoOpened = true);
}
