namespace Tervin.Quassel.GameData;

/// <summary>Whether the player is signed in to the device's games service.</summary>
public enum AuthStatus
{
    Unknown = 0,
    Authenticated = 1,
    NotAuthenticated = -1,
}
