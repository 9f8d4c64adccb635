namespace Tervin.Platform.Android;

/// <summary>What the player has set for the whole device.</summary>
sealed class SystemSettings
{
    /// <summary>A window can take any shape, so nothing is locked.</summary>
    public static int GetInt(Activity resolver, string name, int fallback) => name == "accelerometer_rotation" ? 1 : fallback;
}
