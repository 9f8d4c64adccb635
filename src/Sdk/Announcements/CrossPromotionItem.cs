using Tervin.Engine;

namespace Tervin.Quassel.Monetization;

/// <summary>Another program of ours, and what trying it brings.</summary>
/// <param name="BundleId">Its name on this platform.</param>
public sealed record CrossPromotionItem(string BundleId, string Name, string RewardText, IPictureSource? Icon, CrossPromotionItemStatus Status);
