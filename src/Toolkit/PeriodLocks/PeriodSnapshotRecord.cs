using Tervin.Quassel.Tools;

namespace Tervin.Trellan.PeriodLocks;

/// <summary>The settings that a period began with.</summary>
[JsonSerializable]
public sealed class PeriodSnapshotRecord
{
    public string PeriodKey = "";
    public long CapturedAtTicks;
    public string Json = "";

    /// <summary>Whether it has been reported that other settings wait for the period's end.</summary>
    public bool DeferredLogged;
    public int Version = 1;
}
