namespace Tervin.Platform.Store;

/// <summary>A payment that was tried.</summary>
public sealed record SamsungPurchase(string ProductId, string PurchaseId);
