namespace Tervin.Quassel.Monetization;

/// <summary>Whether the player lets ads be chosen by what is known about them.</summary>
public enum ConsentStatus
{
    Denied = -1,
    Unknown = 0,
    Consented = 1,

    /// <summary>The industry's form asks instead.</summary>
    TCFHandled = 2,
}
