/*
 * NativeData reads these values from the SDK's type or from NativeDataPlaceholder. A new member
 * needs an answer in both and a forwarder in NativeData; a type that lacks it no longer fulfils
 * the interface.
 */
using Tervin.Engine;

namespace Tervin.Palvo.Quassel;

/// <summary>Facts about the device and the program's files.</summary>
public interface INativeDataWrapper
{
    string VersionCode { get; }

    string StoreURL { get; }

    bool IsTablet { get; }

    bool IsDarkModeOn { get; }

    int FontSize { get; }

    int DisplaySize { get; }

    Rect SafeArea { get; }

    Vector2Int ScreenSize { get; }

    float PlayerPrefsFileSize { get; }

    float AllPlayerPrefsFileSize { get; }

    int PlayerPrefsCount { get; }

    float AppSize { get; }

    float DataSize { get; }

    float CacheSize { get; }

    float SubstitutePlayerPrefsFileSize { get; }

    int SubstitutePlayerPrefsCount { get; }
}
