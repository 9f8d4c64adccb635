namespace Tervin.Quassel.Native;

/// <summary>Takes every device for one from the United States.</summary>
sealed class PreciseLocalePlaceholder : BasePreciseLocale
{
    public override string GetRegion() => "US";

    public override string GetLanguage() => "en";

    public override string GetLanguageID() => "en_US";

    public override string GetCurrencyCode() => "USD";

    public override string GetCurrencySymbol() => "$";
}
