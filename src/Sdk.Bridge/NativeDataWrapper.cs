/*
 * Hands the SDK's facts about the device, the app and its stored data to the framework. Each
 * property asks the SDK again when read, so nothing here can grow stale.
 */
using Tervin.Engine;
using Sdk = Tervin.Quassel.Native.NativeData;

namespace Tervin.Palvo.Quassel;

/// <summary>Tells the framework about the device.</summary>
public sealed class NativeDataWrapper : INativeDataWrapper
{
    public string VersionCode => Sdk.VersionCode;

    public string StoreURL => Sdk.StoreURL;

    public bool IsTablet => Sdk.IsTablet;

    public bool IsDarkModeOn => Sdk.IsDarkModeOn;

    public int FontSize => Sdk.FontSize;

    public int DisplaySize => Sdk.DisplaySize;

    public Rect SafeArea => Sdk.SafeArea;

    public Vector2Int ScreenSize => Sdk.ScreenSize;

    /// <summary>
    /// The sizes are passed on as they come, without converting units, so a caller must go by the
    /// SDK's unit.
    /// </summary>
    public float PlayerPrefsFileSize => Sdk.PlayerPrefsFileSize;

    public float AllPlayerPrefsFileSize => Sdk.AllPlayerPrefsFileSize;

    public int PlayerPrefsCount => Sdk.PlayerPrefsCount;

    public float AppSize => Sdk.AppSize;

    public float DataSize => Sdk.DataSize;

    public float CacheSize => Sdk.CacheSize;

    public float SubstitutePlayerPrefsFileSize => Sdk.SubstitutePlayerPrefsFileSize;

    public int SubstitutePlayerPrefsCount => Sdk.SubstitutePlayerPrefsCount;
}
