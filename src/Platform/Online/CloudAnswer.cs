namespace Tervin.Platform;

/// <summary>How a request to the player's storage ended, in the numbers of the games service that it stands for.</summary>
public enum CloudAnswer
{
    Done = 1,

    /// <summary>No folder has been chosen.</summary>
    NotSignedIn = -10,

    /// <summary>The folder is gone, or cannot be read or written now.</summary>
    Unavailable = -20,

    /// <summary>Another computer has saved since this program started.</summary>
    Changed = -31,
}
