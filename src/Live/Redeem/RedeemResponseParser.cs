using System.Collections.Generic;
using System.Globalization;
using Tervin.Trellan.Rewards;
using Velk.Progression.Redeem;

namespace Velk.Redeem;

/// <summary>Reads the answer to a code: an error's number, or what it gives in fields with a fixed order.</summary>
public static class RedeemResponseParser
{
    static readonly (int Field, RewardType Reward)[] Goods =
        [(0, RewardType.Coin), (4, RewardType.Hint), (5, RewardType.Magnet), (6, RewardType.Fireworks)];

    public static RedeemResult Parse(string? raw, RedeemConfig config)
    {
        var answer = raw?.Trim() ?? "";
        if (answer == config.CodeInvalid)
            return RedeemResult.Fail(RedeemError.Invalid);
        if (answer == config.CodeUsed)
            return RedeemResult.Fail(RedeemError.AlreadyUsed);
        var fields = answer.Split(config.Delimiter);
        if (fields.Length < 2)
            return RedeemResult.Fail(RedeemError.General);

        List<RewardItemData> bundle = [];
        foreach (var (field, reward) in Goods)
        {
            if (Read(field) is > 0 and var count)
                bundle.Add(new RewardItemData(reward, count));
        }
        LevelGrant? level = Read(1) is > 0 and var target ? new LevelGrant(target) : null;
        var daily = MonthOf(Read(2));
        return bundle.Count == 0 && level == null && daily == null ? RedeemResult.Fail(RedeemError.General) : RedeemResult.Success(bundle, level, daily);

        int Read(int field) =>
            field < fields.Length && int.TryParse(fields[field], NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    /// <summary>A month is written as its year's last two digits and its own two: 2607 is July 2026.</summary>
    static DailyGrant? MonthOf(int value) =>
        value is >= 100 and <= 9999 && value % 100 is >= 1 and <= 12 and var month ? new DailyGrant(2000 + value / 100, month) : null;
}
