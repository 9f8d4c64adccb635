/*
 * Reads device facts from a wrapper that Bridge chooses once. Nothing is cached here: each read
 * asks the wrapper again, so code that needs one consistent value should read it once and keep it.
 * Unlike the wrapper in Log, this one cannot be replaced later.
 */
using Tervin.Engine;

namespace Tervin.Palvo.Quassel;

/// <summary>Facts about the device, as the framework sees them.</summary>
public static class NativeData
{
    static readonly INativeDataWrapper Wrapper = Bridge.Find<INativeDataWrapper, NativeDataPlaceholder>();

    public static string VersionCode => Wrapper.VersionCode;

    public static string StoreURL => Wrapper.StoreURL;

    public static bool IsTablet => Wrapper.IsTablet;

    public static bool IsDarkModeOn => Wrapper.IsDarkModeOn;

    public static int FontSize => Wrapper.FontSize;

    public static int DisplaySize => Wrapper.DisplaySize;

    /// <summary>
    /// Without the SDK this and ScreenSize come from Screen, while the file sizes and counts read
    /// 0; a 0 there may mean unknown, not empty.
    /// </summary>
    public static Rect SafeArea => Wrapper.SafeArea;

    public static Vector2Int ScreenSize => Wrapper.ScreenSize;

    public static float PlayerPrefsFileSize => Wrapper.PlayerPrefsFileSize;

    public static float AllPlayerPrefsFileSize => Wrapper.AllPlayerPrefsFileSize;

    public static int PlayerPrefsCount => Wrapper.PlayerPrefsCount;

    public static float AppSize => Wrapper.AppSize;

    public static float DataSize => Wrapper.DataSize;

    public static float CacheSize => Wrapper.CacheSize;

    public static float SubstitutePlayerPrefsFileSize => Wrapper.SubstitutePlayerPrefsFileSize;

    public static int SubstitutePlayerPrefsCount => Wrapper.SubstitutePlayerPrefsCount;
}
