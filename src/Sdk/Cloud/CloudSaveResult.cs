namespace Tervin.Quassel.Tools;

/// <summary>How a call to the platform's cloud store ended.</summary>
public enum CloudSaveResult
{
    Success = 1,
    InternalError = -1,
    BadContainer = -2,
    MissingEntitlement = -3,
    UnknownItem = -4,
    UserNotSignedIn = -10,
    AppPermissionDenied = -11,
    ServiceUnavailable = -20,
    NetworkError = -21,
    RequestRateLimit = -22,
    QuotaExceeded = -23,
    KeyNotUnique = -30,

    /// <summary>Another device has saved since this one read.</summary>
    CloudValueChanged = -31,
    AppVersionIncompatible = -32,
    PlayGamesConnectionError = -40,
    UnresolvedConflict = -41,
    ErrorReadingBytes = -42,
    ErrorReadingSnapshot = -43,
    CommitCloseError = -44,
    ErrorWritingToSnapshot = -45,
    Unknown = -100,
}
