namespace Tervin.Quassel.Tools;

/// <summary>Whether the player lets the game remind.</summary>
public enum NotificationStatus
{
    Declined = 0,
    Undetermined = 1,
    Accepted = 2,
}
