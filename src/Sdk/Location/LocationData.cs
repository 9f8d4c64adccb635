namespace Tervin.Quassel.Tools;

/// <summary>Where the player is.</summary>
/// <param name="CountryCode">Two letters, such as "US".</param>
/// <param name="ContinentCode">Two letters; absent when the place is remembered from an earlier run.</param>
/// <param name="Region">The region within the country.</param>
/// <param name="IsIPBased">Whether the place was looked up, now or earlier, and is no mere guess.</param>
public readonly record struct LocationData(string? CountryCode, string? ContinentCode, string? Region, bool IsIPBased);
