using Tervin.Palvo.ServiceLocator;

namespace Velk.Achievements;

/// <summary>The games service has answered who the player is.</summary>
public sealed class GameCenterAuthStateChangedEvent(bool isAuthenticated, string playerId, string displayName) : Event
{
    public bool IsAuthenticated => isAuthenticated;

    public string PlayerId => playerId;

    public string DisplayName => displayName;
}
