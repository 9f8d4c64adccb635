namespace Tervin.Quassel.Native;

/// <summary>Answers for the device's locale, anew each time.</summary>
abstract class BasePreciseLocale
{
    public abstract string GetRegion();

    public abstract string GetLanguage();

    public abstract string GetLanguageID();

    public abstract string GetCurrencyCode();

    public abstract string GetCurrencySymbol();
}
