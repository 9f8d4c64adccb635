/*
 * Names the outcome that RestorePurchases passes to its optional callback.
 */
namespace Tervin.Quassel.Monetization;

public enum RestorePurchasesResult
{
    NoConnection = 0,
    NothingToRestore = 1,
    Succeeded = 2,
}
