namespace Tervin.Quassel.Monetization;

/// <summary>Whether the system lets the program recognise the player for advertising.</summary>
public enum AuthorizationStatus
{
    NotDetermined = 0,
    Restricted = 1,
    Denied = 2,
    Authorized = 3,
    DeniedFromSettings = 4,
}
