namespace Tervin.Platform.Android;

/// <summary>How loud a computer is stays outside the window, so within it everything counts as turned up.</summary>
sealed class AudioManager
{
    public const int STREAM_MUSIC = 3;

    const int Loudest = 15;

    public int GetStreamVolume(int stream) => Loudest;

    public int GetStreamMaxVolume(int stream) => Loudest;
}
