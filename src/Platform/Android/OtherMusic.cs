namespace Tervin.Platform.Android;

/// <summary>A computer tells nobody what else is playing.</summary>
sealed class OtherMusic
{
    public static void Init(Activity activity)
    {
    }

    public static bool IsOtherMusicPlaying() => false;
}
