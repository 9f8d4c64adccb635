using System;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>What the network tells about one kind of ads, on the main thread. Failures come with their reason.</summary>
public sealed class MaxAdEvents
{
    public Action<MaxAdInfo>? Loaded { get; set; }

    public Action<string, string>? LoadFailed { get; set; }

    public Action<MaxAdInfo>? Displayed { get; set; }

    public Action<MaxAdInfo, string>? DisplayFailed { get; set; }

    public Action<MaxAdInfo>? Clicked { get; set; }

    public Action<MaxAdInfo>? Hidden { get; set; }

    public Action<MaxAdInfo>? RewardReceived { get; set; }

    public Action<MaxAdInfo>? RevenuePaid { get; set; }

    public Action? Expanded { get; set; }

    public Action? Collapsed { get; set; }
}
