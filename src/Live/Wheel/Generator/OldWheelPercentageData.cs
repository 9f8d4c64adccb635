using System.Collections.Generic;
using System.Globalization;
using Tervin.Palvo.Tools;

namespace Velk.FortuneWheel;

/// <summary>How likely the wheel lands on what: "100,5|-2,30" gives 100 coins and more a weight of 5, a magnet one of 30.</summary>
sealed class OldWheelPercentageData
{
    /// <summary>Coins by their least amount; the first that fits counts.</summary>
    readonly List<(int Threshold, int Weight)> _gemPercentages = [];
    readonly Dictionary<ItemType, int> _itemPercentages = [];

    public static OldWheelPercentageData? Create(string text)
    {
        var data = new OldWheelPercentageData();
        foreach (var (id, weight) in ReadPairs(text))
        {
            if (id > 0)
                data._gemPercentages.Add((id, weight));
            else if (OldWheelSequenceGenerator.OldItemIdMap.TryGetValue(id, out var type))
                data._itemPercentages[type] = weight;
        }
        return data._gemPercentages.Count + data._itemPercentages.Count == 0 ? null : data;
    }

    /// <summary>The whole numbers of a text such as "1,5|-100,1"; other pairs are left out.</summary>
    public static IEnumerable<(int First, int Second)> ReadPairs(string text)
    {
        foreach (var pair in text.Split('|'))
        {
            if (pair.Split(',') is [var first, var second] && TryRead(first, out var a) && TryRead(second, out var b))
                yield return (a, b);
        }
    }

    public static bool TryRead(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    /// <summary>Draws the slice to land on; none when every weight is 0.</summary>
    public (int Index, ItemData Item)? GetCurrentItem(ItemData[] items, PCGRandom random, params IReadOnlyCollection<ItemType> excluded)
    {
        var sum = 0;
        foreach (var item in items)
            sum += WeightOf(item);
        if (sum == 0)
            return null;
        var drawn = random.NextInt(0, sum);
        var index = 0;
        while ((drawn -= WeightOf(items[index])) >= 0)
            index++;
        return (index, items[index]);

        int WeightOf(ItemData item)
        {
            foreach (var type in excluded)
            {
                if (type == item.Type)
                    return 0;
            }
            return MatchItemToPercentage(item);
        }
    }

    int MatchItemToPercentage(ItemData item) => item.Type == ItemType.Coin
        ? _gemPercentages.Find(pair => pair.Threshold <= item.Amount).Weight
        : _itemPercentages.GetValueOrDefault(item.Type);
}
