namespace Tervin.Quassel.Monetization;

/// <summary>An ad that has been loaded, and what a thousand views of it bring in.</summary>
readonly record struct FlowFillData(string ID, string Network, double ECPM);
