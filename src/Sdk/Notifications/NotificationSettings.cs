namespace Tervin.Quassel.Tools;

/// <summary>Whether the game may remind at all.</summary>
[JsonSerializable]
public sealed class NotificationSettings
{
    public bool enabled = true;
}
