using Tervin.Trellan.Audio;

namespace Velk.Butterfly;

public enum ButterflyAudioKey
{
    /// <summary>It takes off from the board.</summary>
    Start,

    /// <summary>Its word was found.</summary>
    Correct,
    PrizeEnd,

    /// <summary>It has flown on and left something.</summary>
    GiftReady,
}

/// <summary>What butterflies sound like.</summary>
public sealed class ButterflyAudioSource() : BaseAudioSource<ButterflyAudioKey>(new()
{
    [ButterflyAudioKey.Start] = new("sounds/butterfly/start"),
    [ButterflyAudioKey.Correct] = new("sounds/butterfly/caught"),
    [ButterflyAudioKey.PrizeEnd] = new("sounds/rewards/gift"),
    [ButterflyAudioKey.GiftReady] = new("sounds/butterfly/gift-ready"),
})
{
    public void PlayStart() => Play(ButterflyAudioKey.Start);

    public void PlayCorrect() => Play(ButterflyAudioKey.Correct);

    public void PlayPrizeEnd() => Play(ButterflyAudioKey.PrizeEnd);

    public void PlayGiftReady() => Play(ButterflyAudioKey.GiftReady);
}
