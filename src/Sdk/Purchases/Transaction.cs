namespace Tervin.Quassel.Monetization;

/// <summary>How a purchase came out, as it is told to whoever delivers the goods.</summary>
/// <param name="TransactionId">The store's own name for the purchase; empty when it gave none.</param>
/// <param name="IsRestored">The product was bought before: lasting goods are handed out again, used up ones are not.</param>
public sealed record Transaction(string ProductId, string TransactionId, string Receipt, bool IsRestored, IAPAttemptResult Result);
