namespace Tervin.Quassel.Monetization.Admob;

/// <summary>One of the sources that were asked for an ad. Makers write into its name what it is expected to pay.</summary>
sealed record AdmobAdapter(string SourceName, string InstanceId, string InstanceName, long LatencyMillis);
