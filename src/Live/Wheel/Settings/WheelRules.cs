using System;
using System.Linq;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Velk.FortuneWheel.Golden;

namespace Velk.FortuneWheel;

/// <summary>A period that is over at once would never end to begin. One that counts something else than time may also count down.</summary>
sealed class Lasting : SettingRule
{
    public override bool Allows(JsonObject value) =>
        QuasselJson.ConvertTo<PeriodConfig>(value) is { } period && (period.PeriodUnit.IsTime() ? period.PeriodValue > 0 : period.PeriodValue != 0);
}

/// <summary>As many slices as the daily wheel has, under each name.</summary>
sealed class WholeWheels : SettingRule
{
    public override bool Allows(JsonObject value) =>
        value.DictValue.Values.All(static slices => StateManager.IsWholeWheel(slices.StringValue ?? ""));
}

/// <summary>Slices that can be sold: each with something in it, and one that can be won.</summary>
sealed class GoldenGifts : SettingRule
{
    public override bool Allows(JsonObject value) => AreSound(QuasselJson.ConvertTo<TypeAmountProbabilityEntry[]>(value));

    public static bool AreSound(TypeAmountProbabilityEntry[]? items) =>
        items is { Length: >= 2 and <= StateManager.MostGoldenSlices } && Array.TrueForAll(items, IsSound) && items.Sum(static item => item.Probability) > 0;

    static bool IsSound(TypeAmountProbabilityEntry? item) =>
        item is { Reward: not null, Probability: >= 0 and < float.PositiveInfinity }
        && StateManager.TryParseItem(item.Reward, out var reward) && reward.Amount > 0 && RewardDeliveryController.IsConsumable(reward.Type);
}
