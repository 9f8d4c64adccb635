using Tervin.Engine;

namespace Tervin.Palvo.Quassel;

/// <summary>Without the SDK the whole screen counts as safe; an empty area would fold up every view that keeps to it.</summary>
sealed class NativeDataPlaceholder : INativeDataWrapper
{
    public string VersionCode => "0.0.1";

    public string StoreURL => "";

    public bool IsTablet => false;

    public bool IsDarkModeOn => false;

    public int FontSize => 0;

    public int DisplaySize => 0;

    public Rect SafeArea => Screen.SafeArea;

    public Vector2Int ScreenSize => Screen.Pixels;

    public float PlayerPrefsFileSize => 0;

    public float AllPlayerPrefsFileSize => 0;

    public int PlayerPrefsCount => 0;

    public float AppSize => 0;

    public float DataSize => 0;

    public float CacheSize => 0;

    public float SubstitutePlayerPrefsFileSize => 0;

    public int SubstitutePlayerPrefsCount => 0;
}
