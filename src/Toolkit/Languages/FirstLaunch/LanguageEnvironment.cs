using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>Gathers what speaks for one language or another: where the player is, and what the computer and the game speak.</summary>
public sealed class LanguageEnvironment
{
    [Resolve] readonly ILanguageService _languageService = null!;
    [Resolve] readonly CountryLanguageMap _countryMap = null!;

    /// <summary>The languages of the player's region.</summary>
    public IReadOnlyList<Language> RegionLanguages => LanguagesOf(GeoLocation.GetLocationData());

    public Language[] SupportedLanguages => [.. _languageService.AvailableLanguages.Select(entry => entry.Language)];

    /// <summary>The country that was looked up, else the region that the device is set to.</summary>
    public static string? ResolveRegionCode(LocationData location) =>
        location.IsIPBased ? location.CountryCode : PreciseLocale.GetRegion();

    public LanguageSelectionAutoSkipPolicy.SkipInput CaptureSkipInput(bool hasSelectedLanguageBefore)
    {
        var location = GeoLocation.GetLocationData();
        return new(hasSelectedLanguageBefore, location.IsIPBased, _languageService.Current, LanguagesOf(location), SupportedLanguages);
    }

    IReadOnlyList<Language> LanguagesOf(LocationData location) => _countryMap.GetLanguagesForCountry(ResolveRegionCode(location));
}
