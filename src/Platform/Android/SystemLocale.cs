using System;
using System.Globalization;
using System.Linq;
using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>Region, language and currency, as the player's system is set.</summary>
sealed class SystemLocale
{
    /// <summary>What .NET calls the country of a system without one.</summary>
    internal const string Nowhere = "IV";

    static RegionInfo Region
    {
        get
        {
            var set = Phone.IsShown ? Phone.Country : Computer.Region;
            // Some systems name a part of the world by a number instead.
            if (set is { Length: 2 } country && country != Nowhere && country.All(char.IsAsciiLetter))
            {
                try
                {
                    return new RegionInfo(country);
                }
                catch (ArgumentException)
                {
                    // No country after all.
                }
            }
            return new RegionInfo("US");
        }
    }

    public static string GetRegion() => Region.TwoLetterISORegionName;

    public static string GetLanguage() => Computer.Languages is [var first, ..] && first.Split('-')[0] is { Length: 2 or 3 } language ? language : "en";

    public static string GetLanguageID() => $"{GetLanguage()}_{GetRegion()}";

    public static string GetCurrencyCode() => Region.ISOCurrencySymbol;

    public static string GetCurrencySymbol() => Region.CurrencySymbol;
}
