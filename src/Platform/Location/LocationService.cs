using Tervin.Engine;
using Tervin.Platform.Android;

namespace Tervin.Platform;

/// <summary>
/// Stands in for the service that finds the country of an internet address: it says what the settings tell it, or else
/// the region that the computer is set to.
/// </summary>
public static class LocationService
{
    /// <summary>The service's answer, in its own form; a failure when nothing tells a country.</summary>
    public static string Answer(string country) => (country != "" ? country : Computer.Region) is { Length: 2 } and not SystemLocale.Nowhere and var found
        ? $$"""{"status":"success","countryCode":"{{found}}","region":"","continentCode":"","proxy":false,"mobile":false}"""
        : """{"status":"fail","message":"no country is set"}""";
}
