namespace Tervin.Trellan.Tutorials;

/// <summary>Remembers which tutorials the player has seen and which are done with.</summary>
public interface ITutorialPersistence
{
    bool IsCompleted(string key);

    void MarkCompleted(string key);

    void MarkStarted(string key);

    bool WasStarted(string key);
}
