namespace Tervin.Trellan.General;

/// <summary>Where the game's services write what developers should know.</summary>
public interface IDebugLogger
{
    void LogInfo(string message);

    void LogWarning(string message);

    void LogError(string message);

    /// <summary>An error whose every line stands out as one.</summary>
    void LogCriticalError(string message);
}
