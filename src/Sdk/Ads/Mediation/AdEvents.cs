using System;

namespace Tervin.Quassel.Monetization;

/// <summary>What a network tells about one kind of ads, whoever had them loaded. Failures come with their reason.</summary>
public sealed class AdEvents
{
    public Action<AdInfo>? Loaded { get; set; }

    public Action<string, string>? LoadFailed { get; set; }

    public Action<AdInfo>? Displayed { get; set; }

    public Action<AdInfo, string>? DisplayFailed { get; set; }

    public Action<AdInfo>? Clicked { get; set; }

    public Action<AdInfo>? Hidden { get; set; }

    public Action<AdInfo>? RewardReceived { get; set; }

    /// <summary>A view has been paid for; the network may know nothing else about it.</summary>
    public Action<AdInfo?>? RevenuePaid { get; set; }

    public Action? Expanded { get; set; }

    public Action? Collapsed { get; set; }
}
