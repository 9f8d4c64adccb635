using System;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;

namespace Velk.WordTrail;

/// <summary>How far the player has come on one trail.</summary>
[JsonSerializable]
public sealed class WordTrailData
{
    public int CollectedProgress;

    /// <summary>A bit for each stage whose rewards were given.</summary>
    public int ClaimedMask;

    /// <summary>The popup has been open for this trail.</summary>
    public bool AutoOpened;

    /// <summary>The day on which the player last opened it; 0 for none.</summary>
    public long LastOpenedTicks;
}

/// <summary>Keeps how far the player has come on the last trails; each language has its own.</summary>
public sealed class WordTrailDataManager : EventRecords<WordTrailData>
{
    protected override string Domain => "WordTrail";

    protected override int MaxEvents => 10;

    /// <summary>Testers also take away.</summary>
    public void AddProgress(string eventKey, int count) => Change(eventKey, record => record.CollectedProgress += count);

    public void ClaimStage(string eventKey, int stageIndex) => Change(eventKey, record => record.ClaimedMask |= 1 << stageIndex);

    public bool HasAutoOpened(string eventKey) => Get(eventKey)?.AutoOpened ?? false;

    public void MarkAutoOpened(string eventKey) => Change(eventKey, static record => record.AutoOpened = true);

    public void MarkOpenedToday(string eventKey, DateTime now) => Change(eventKey, record => record.LastOpenedTicks = now.Date.Ticks);

    public void Reset(string eventKey) =>
        Change(eventKey, static record => (record.CollectedProgress, record.ClaimedMask, record.AutoOpened) = (0, 0, false));
}
