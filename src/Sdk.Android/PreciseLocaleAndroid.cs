/*
 * Reads the phone's region, language and currency by calling a Java class through the bridge,
 * asking it anew each time and keeping no answer.
 */
using Tervin.Platform.Android;

namespace Tervin.Quassel.Native;

/// <summary>Asks a phone how it is set.</summary>
sealed class PreciseLocaleAndroid : BasePreciseLocale
{
    /// <summary>
    /// One handle to the Java class serves the getters; the method names passed as text must match
    /// those of that class.
    /// </summary>
    static readonly JavaObject Locale = JavaObject.Class("com.tervin.preciselocale.PreciseLocale");

    public override string GetRegion() => Locale.Call<string>("getRegion");

    public override string GetLanguage() => Locale.Call<string>("getLanguage");

    public override string GetLanguageID() => Locale.Call<string>("getLanguageID");

    public override string GetCurrencyCode() => Locale.Call<string>("getCurrencyCode");

    public override string GetCurrencySymbol() => Locale.Call<string>("getCurrencySymbol");
}
