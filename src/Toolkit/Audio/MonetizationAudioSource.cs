/*
 * Gives each shop sound a key and a method; the base class looks the key up and hands the sound to
 * the player as an effect.
 */
namespace Tervin.Trellan.Audio;

public enum MonetizationAudioKey
{
    PurchaseComplete,
    ProPopup,
}

/// <summary>What the shop and its offers sound like.</summary>
public sealed class MonetizationAudioSource() : BaseAudioSource<MonetizationAudioKey>(new()
{
    [MonetizationAudioKey.PurchaseComplete] = new("sounds/rewards/purchase"),
    [MonetizationAudioKey.ProPopup] = new("sounds/ui/offer"),
})
{
    public void PlayPurchaseComplete() => Play(MonetizationAudioKey.PurchaseComplete);

    public void PlayProPopup() => Play(MonetizationAudioKey.ProPopup);
}
