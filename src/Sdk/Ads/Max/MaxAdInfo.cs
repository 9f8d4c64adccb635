namespace Tervin.Quassel.Monetization.Max;

/// <summary>What the network tells about one of its ads. The revenue is in US dollars for one view.</summary>
public sealed record MaxAdInfo(string AdUnitId, string AdFormat)
{
    public string NetworkName { get; init; } = "";

    public string NetworkPlacement { get; init; } = "";

    public string Placement { get; init; } = "";

    public string CreativeId { get; init; } = "";

    public double Revenue { get; init; }

    public string RevenuePrecision { get; init; } = "";

    public long LatencyMillis { get; init; }
}
