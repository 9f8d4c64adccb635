/*
 * Describes spins and misses on two wheels as serializable events, each with its own eventName. A
 * spin's reward is either a currency with an amount or a WheelSpecificReward without one, and each
 * constructor turns its kind into text in rewardId. Renaming a member of WheelSpecificReward
 * therefore changes the reported id.
 */
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;

public enum WheelSpecificReward
{
    None,
    Lightning,
    SpecialWheel,
}

[JsonSerializable]
public sealed class WheelSpinnedEvent : CommonEventBase
{
    public string rewardId;
    /// <summary>
    /// int.MinValue stands for "no amount", which lets a real amount of 0 still count. The
    /// attribute's argument and the initial value must stay equal.
    /// </summary>
    [JsonIgnoreIfDefaultValue(int.MinValue)] public int rewardAmount = int.MinValue;
    public int spinCount;

    public WheelSpinnedEvent(GameCurrencyType currency, int rewardAmount, int spinCount)
    {
        rewardId = currency.ToString();
        this.rewardAmount = rewardAmount;
        this.spinCount = spinCount;
    }

    public WheelSpinnedEvent(WheelSpecificReward reward, int spinCount)
    {
        rewardId = reward.ToString();
        this.spinCount = spinCount;
    }

    public override string eventName => "wheel_spinned";
}

[JsonSerializable]
public sealed class SpecialWheelSpinnedEvent : CommonEventBase
{
    public string wheelId;
    public string rewardId;
    public int rewardAmount;

    public SpecialWheelSpinnedEvent(string wheelId, GameCurrencyType currency, int rewardAmount)
    {
        this.wheelId = wheelId;
        rewardId = currency.ToString();
        this.rewardAmount = rewardAmount;
    }

    public SpecialWheelSpinnedEvent(string wheelId, WheelSpecificReward reward)
    {
        this.wheelId = wheelId;
        rewardId = reward.ToString();
    }

    public override string eventName => "special_wheel_spinned";
}

[JsonSerializable]
public sealed class WheelMissedEvent : CommonEventBase
{
    /// <summary>
    /// Read once, while the event is being constructed: 1 if the ad is ready at that moment,
    /// otherwise -1.
    /// </summary>
    public int isRewardedReady = Ads.RewardedInter.IsReady ? 1 : -1;

    public override string eventName => "wheel_missed";
}

[JsonSerializable]
public sealed class SpecialWheelMissedEvent(string id) : CommonEventBase
{
    public string id = id;

    public override string eventName => "special_wheel_missed";
}
