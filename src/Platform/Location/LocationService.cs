using System.Linq;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>
/// Stands in for the service that finds the country of an internet address: it says what the settings tell it, or else
/// the region that the computer is set to.
/// </summary>
public static class LocationService
{
    /// <summary>The service's answer, in its own form; a failure when nothing tells a country.</summary>
    public static string Answer(string country) => (country != "" ? country : OwnRegion) is { } found
        ? $$"""{"status":"success","countryCode":"{{found}}","region":"","continentCode":"","proxy":false,"mobile":false}"""
        : """{"status":"fail","message":"no country is set"}""";

    /// <summary>The country in the player's languages, such as "AT" in "de-AT".</summary>
    static string? OwnRegion => Computer.Languages
        .Select(language => language.Split('-', '_')[^1])
        .FirstOrDefault(region => region is [>= 'A' and <= 'Z', >= 'A' and <= 'Z']);
}
