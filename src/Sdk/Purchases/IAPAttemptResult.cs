/*
 * Numbers success above zero and the other outcomes below; MainPurchaser matches store failures to
 * these members by name, and unmatched ones become Unknown.
 */
namespace Tervin.Quassel.Monetization;

/// <summary>How an attempt to buy something ended.</summary>
public enum IAPAttemptResult
{
    Succeeded = 1,
    Unknown = -1,
    NotInitialized = -10,
    NotFoundOrNotAvailable = -20,
    Unregistered = -30,
    PurchasingUnavailable = -100,
    ExistingPurchasePending = -101,
    ProductUnavailable = -102,
    SignatureInvalid = -103,
    UserCancelled = -104,
    PaymentDeclined = -105,
    DuplicateTransaction = -106,
}
