namespace Tervin.Quassel.Native;

/// <summary>How strong a device is; the first tier is the strongest.</summary>
public enum DeviceClass
{
    Unknown = 0,
    Tier1 = 1,
    Tier2 = 2,
    Tier3 = 3,
}
