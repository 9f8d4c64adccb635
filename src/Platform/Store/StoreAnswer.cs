namespace Tervin.Platform.Store;

/// <summary>What the player chooses when the store shows a purchase.</summary>
public enum StoreAnswer
{
    Buy,

    /// <summary>The payment goes through after a while, as with a voucher that is paid at a counter.</summary>
    PayLater,

    /// <summary>The bank refuses the payment.</summary>
    Decline,
    Cancel,
}
