using System;

namespace Tervin.Quassel.Monetization;

/// <summary>What a network tells about one of its ads.</summary>
public sealed record AdInfo(string AdUnitId, string AdFormat)
{
    public string NetworkName { get; init; } = "";

    public string NetworkPlacement { get; init; } = "";

    public string Placement { get; init; } = "";

    public string CreativeId { get; init; } = "";

    /// <summary>US dollars for one view, as reported; none when the network has forgotten to say.</summary>
    public double? Revenue { get; init; }

    public string RevenuePrecision { get; init; } = "";

    public long LatencyMillis { get; init; }

    /// <summary>What a view counts for: never less than nothing.</summary>
    public double Worth => Math.Max(0, Revenue ?? 0);
}
