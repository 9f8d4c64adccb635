using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Native;

/// <summary>The device's own region, language and currency.</summary>
public static class PreciseLocale
{
    static BasePreciseLocale? _instance;

    static PreciseLocale() => App.Ended += static () => _instance = null;

    static BasePreciseLocale Instance => _instance ??= ReflectionHelper.GetServiceInstance<BasePreciseLocale>();

    /// <summary>The country as two letters.</summary>
    public static string GetRegion() => Instance.GetRegion();

    /// <summary>The language as two letters.</summary>
    public static string GetLanguage() => Instance.GetLanguage();

    /// <summary>Language and country, such as "en_US".</summary>
    public static string GetLanguageID() => Instance.GetLanguageID();

    /// <summary>The currency as three letters.</summary>
    public static string GetCurrencyCode() => Instance.GetCurrencyCode();

    public static string GetCurrencySymbol() => Instance.GetCurrencySymbol();
}
