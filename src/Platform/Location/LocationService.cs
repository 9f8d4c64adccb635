namespace Tervin.Platform;

/// <summary>Stands in for the service that finds the country of an internet address: it knows what the settings tell it.</summary>
public static class LocationService
{
    /// <summary>The service's answer, in its own form; a failure when no country is given.</summary>
    public static string Answer(string country) => country == ""
        ? """{"status":"fail","message":"no country is set"}"""
        : $$"""{"status":"success","countryCode":"{{country}}","region":"","continentCode":"","proxy":false,"mobile":false}""";
}
