namespace Tervin.Platform.Notices;

/// <summary>Whether the program may remind its player.</summary>
public enum NoticePermission
{
    NotRequested = 0,
    Allowed = 1,
    Denied = 2,
    DeniedDontAskAgain = 3,

    /// <summary>The question is on the screen.</summary>
    RequestPending = 4,
    BlockedForApp = 5,
}
