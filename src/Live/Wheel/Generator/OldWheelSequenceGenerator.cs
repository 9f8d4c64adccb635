using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Tervin.Engine;
using Tervin.Palvo.Tools;
using Tervin.Quassel.GameData;

namespace Velk.FortuneWheel;

/// <summary>
/// Plays a whole wheel ahead, on weights, and writes down where each spin lands and what becomes of the slices. The same stream of
/// draws gives the same wheel, so their order is part of the rules.
/// </summary>
static class OldWheelSequenceGenerator
{
    internal static readonly Dictionary<int, ItemType> OldItemIdMap = new()
    {
        [1] = ItemType.Coin,
        [0] = ItemType.GiftBox,
        [-2] = ItemType.Magnet,
        [-3] = ItemType.Hint,
        [-4] = ItemType.Firework,
        [-5] = ItemType.GoldenWheel,
        [-100] = ItemType.Lightning,
    };

    internal static readonly Dictionary<string, ItemType> OldItemNameMap = new()
    {
        ["coin"] = ItemType.Coin,
        ["hammer"] = ItemType.Magnet,
        ["hint"] = ItemType.Hint,
        ["gift"] = ItemType.GiftBox,
        ["rocket"] = ItemType.Firework,
        ["goldenspin"] = ItemType.GoldenWheel,
    };

    const string Prizes = "1,5|1,20|-100,1|1,10|1,25|-5,1|1,15|1,100";
    const string Landings = "500,5|250,10|100,5|25,100|20,125|15,175|10,210|5,80|0,25|-1,1000|-2,30|-3,30|-4,60|-5,30|-100,150|-6,1400";
    const string FirstLandings = "1000,10|500,10|250,10|100,15|50,15|30,15|15,10|5,10|0,10|-1,10|-2,10|-3,10|-4,10|-5,10|-100,10";

    /// <summary>So many spins of a new player land by weights of their own.</summary>
    static readonly int FirstSpinCount = 0;

    const int MostGoldenLandings = 3;
    const int StruckByLightning = 2;

    /// <summary>Lightning makes a gift box of so many coins.</summary>
    const int CoinsForGift = 5;

    static readonly Dictionary<ItemType, OldWheelTransformationData> Tables = new()
    {
        [ItemType.Coin] = new("100,coin,100|0,hammer,1|0,hint,1|0,gift,1|0,rocket,3|0,goldenspin,1"),
        [ItemType.Magnet] = new("40,coin,250|10,hammer,2|10,hint,1|10,coin,20|15,gift,1|15,rocket,3|0,goldenspin,1"),
        [ItemType.Hint] = new("40,coin,150|10,hammer,1|10,hint,2|15,coin,20|15,gift,1|10,rocket,3|0,goldenspin,1"),
        [ItemType.Firework] = new("40,coin,50|10,hammer,1|10,hint,1|20,coin,20|10,gift,1|10,coin,100|0,goldenspin,1"),
        [ItemType.GiftBox] = new("50,coin,100|0,hammer,1|0,hint,1|0,discount,1|50,coin,50|0,rocket,3|0,goldenspin,1"),
    };

    public static (string? Items, string? Sequence) GenerateStandardWheelSequence(int dailySpinCount, int lifeTimeSpinCount) =>
        GenerateStandardWheelSequence(dailySpinCount, lifeTimeSpinCount, PCGRandom.Default);

    internal static (string? Items, string? Sequence) GenerateStandardWheelSequence(int dailySpinCount, int lifeTimeSpinCount, PCGRandom random)
    {
        try
        {
            var landings = OldWheelPercentageData.Create(lifeTimeSpinCount < FirstSpinCount ? FirstLandings : Landings)!;
            ItemData[] items = [.. OldWheelPercentageData.ReadPairs(Prizes).Select(static pair => new ItemData(OldItemIdMap[pair.First], pair.Second))];
            return (ConvertWheelItemsToString(items), Play(items, landings, dailySpinCount, random));
        }
        catch (Exception exception)
        {
            Analytics.LogException(exception);
            ConsoleLog.Exception(exception);
            return (null, null);
        }
    }

    internal static string ConvertWheelItemsToString(IEnumerable<ItemData> items) =>
        string.Concat(items.Select(static item => $"{LetterOf(item.Type)}{item.Amount}"));

    static string Play(ItemData[] items, OldWheelPercentageData landings, int dailySpinCount, PCGRandom random)
    {
        var sequence = new StringBuilder();
        var golden = 0;
        var wasGolden = false;
        // Each landing on the golden slice adds a round.
        for (var i = 0; i < dailySpinCount + golden; i++)
        {
            var excluded = new List<ItemType>();
            if (i + 1 == dailySpinCount + golden)
                excluded.Add(ItemType.Lightning);
            if (golden >= MostGoldenLandings || wasGolden)
                excluded.Add(ItemType.GoldenWheel);
            if (landings.GetCurrentItem(items, random, excluded) is not (var index, var item))
                continue;

            wasGolden = item.Type == ItemType.GoldenWheel;
            golden += wasGolden ? 1 : 0;
            sequence.Append(index);
            var isLast = i == dailySpinCount - 1 + golden;
            if (!isLast && Tables.TryGetValue(item.Type, out var table))
                Transform(ref items[index], table, sequence, random);
            if (!isLast && item.Type == ItemType.Lightning)
                Strike(items, sequence, random);
            if (item.Type == ItemType.GiftBox)
                sequence.Append($"[{ConvertWheelItemsToString([StateManager.UsualGift])}]");
        }
        return sequence.ToString();
    }

    static void Transform(ref ItemData item, OldWheelTransformationData table, StringBuilder sequence, PCGRandom random)
    {
        var target = table.GetRandom(random);
        var amount = item.Type == ItemType.Coin && target.Type == ItemType.Coin ? item.Amount * GrowthOf(item.Amount, random) : target.Amount;
        var multiplier = MultiplierFor(item, target.Type, amount);
        item = new ItemData(target.Type, item.ConvertTo(target.Type, multiplier));
        Write(sequence, target.Type, multiplier);
    }

    static int GrowthOf(int coins, PCGRandom random) => coins switch
    {
        <= 10 => random.NextInt(3, 6),
        < 50 => random.NextInt(2, 5),
        < 200 => random.NextInt(0, 4) / 3 + 2,
        _ => 2,
    };

    /// <summary>Lightning strikes the slices that are worth least.</summary>
    static void Strike(ItemData[] items, StringBuilder sequence, PCGRandom random)
    {
        sequence.Append('{');
        // Of equal ones the later slice comes first.
        var struck = Enumerable.Range(0, items.Length).Reverse()
            .Where(index => items[index].Type is ItemType.Coin or ItemType.Hint or ItemType.Magnet or ItemType.Firework)
            .OrderBy(index => items[index].ConvertToExact(ItemType.Coin, 1))
            .Take(StruckByLightning);
        foreach (var index in struck.ToArray())
        {
            sequence.Append(index);
            ref var item = ref items[index];
            var (type, amount) = Improve(item, random);
            var multiplier = MultiplierFor(item, type, amount);
            item = new ItemData(type, item.ConvertTo(type, multiplier));
            if (item.Amount < 2)
                sequence.Append(LetterOf(type));
            else if (multiplier > 1)
                Write(sequence, type, multiplier);
        }
        sequence.Append('}');
    }

    static (ItemType Type, int Amount) Improve(ItemData item, PCGRandom random)
    {
        if (item is { Type: ItemType.Coin, Amount: CoinsForGift })
            return (ItemType.GiftBox, 1);
        var target = Tables[item.Type].GetRandom(random);
        if (item.Type != ItemType.Coin || target.Type != ItemType.Coin)
            return (target.Type, target.Amount);
        // The fewer coins, the more often they grow.
        var coins = Factor() * item.Amount;
        if (item.Amount < 250)
            coins *= Factor();
        if (item.Amount <= 40)
            coins *= Factor();
        return (ItemType.Coin, (int)MathF.Round(coins));

        float Factor() => random.NextPercentage() * 1.9f + 1.1f;
    }

    /// <summary>How many times an item must be worth what it is to become about so much of another; never less than before.</summary>
    static int MultiplierFor(ItemData item, ItemType type, int amount)
    {
        var unit = item.ConvertToExact(type, 1);
        var multiplier = unit > 0 ? (int)MathF.Round(amount / unit) : 1;
        return Math.Max(multiplier, type == item.Type ? 2 : 1);
    }

    /// <summary>Writes a factor as letters: capitals are threes, small ones are twos. A factor of one is written as a small letter too.</summary>
    static void Write(StringBuilder sequence, ItemType type, int multiplier)
    {
        var letter = LetterOf(type);
        // Four is two twos, and seven a three and two twos: what is left after the threes must be even.
        while (multiplier is 3 or > 4)
        {
            sequence.Append(char.ToUpperInvariant(letter));
            multiplier -= 3;
        }
        sequence.Append(letter, (multiplier + 1) / 2);
    }

    static char LetterOf(ItemType type) => StateManager.ItemCharDict[type];
}
