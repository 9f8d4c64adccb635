/*
 * Parses weighted entries once in the constructor, then draws one at random on each GetRandom
 * call. An entry that is malformed or names an unknown item is skipped before its weight is added,
 * so the total matches the list.
 */
using System.Collections.Generic;
using Tervin.Palvo.Tools;

namespace Velk.FortuneWheel;

/// <summary>What a slice may become: "100,coin,100|1,hint,2" is 100 times as often 100 coins as 2 hints.</summary>
sealed class OldWheelTransformationData
{
    readonly List<(int Weight, ItemData Item)> _transformations = [];
    readonly int _totalWeight;

    public OldWheelTransformationData(string text)
    {
        foreach (var triple in text.Split('|'))
        {
            if (triple.Split(',') is not [var weightText, var name, var amountText]
                || !OldWheelPercentageData.TryRead(weightText, out var weight) || !OldWheelPercentageData.TryRead(amountText, out var amount)
                || !OldWheelSequenceGenerator.OldItemNameMap.TryGetValue(name, out var type))
                continue;
            _transformations.Add((weight, new ItemData(type, amount)));
            _totalWeight += weight;
        }
    }

    public ItemData GetRandom(PCGRandom random)
    {
        var drawn = random.NextInt(0, _totalWeight);
        var index = 0;
        // Walks down the weights until the draw turns negative: with 100 and 1, a draw of 99 gives
        // the first item, 100 the second.
        while ((drawn -= _transformations[index].Weight) >= 0)
            index++;
        return _transformations[index].Item;
    }
}
