namespace Tervin.Platform.Android;

/// <summary>The engine's part of the Java side.</summary>
sealed class Player
{
    public static readonly Activity CurrentActivity = new();
}
