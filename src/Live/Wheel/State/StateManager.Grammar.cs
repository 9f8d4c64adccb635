using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Tools;

namespace Velk.FortuneWheel;

/*
The texts of a wheel. The slices: "g5g20l" is 5 coins, 20 coins, lightning. The rounds:
  3       lands on slice 3
  3gg     and the slice becomes coins, worth 4 times as much: a small letter counts 2, a capital 3
  2[g50]  the gift box on slice 2 holds 50 coins
  6{1hh}  lightning on slice 6 makes hints of slice 1
*/
public sealed partial class StateManager
{
    /// <summary>Each kind of item and its letter.</summary>
    internal static readonly Map<char, ItemType> ItemCharDict = new()
    {
        { 'a', ItemType.GoldenWheel },
        { 'b', ItemType.GiftBox },
        { 'g', ItemType.Coin },
        { 'h', ItemType.Hint },
        { 'l', ItemType.Lightning },
        { 'm', ItemType.Magnet },
        { 'p', ItemType.ProSubOffer },
        { 'r', ItemType.Firework },
    };

    /// <summary>What a gift box holds unless somebody wrote something else.</summary>
    internal static readonly ItemData UsualGift = new(ItemType.Coin, 50);

    /// <summary>Whether a text names as many slices as the wheel has.</summary>
    public static bool IsWholeWheel(string initialItems) => initialItems.Count(char.IsLetter) == SliceCount;

    /// <summary>Reads the rounds. What has nothing to belong to is left out.</summary>
    public static RoundInfo[] ParseSequence(string sequence)
    {
        ConsoleLog.Write($"Wheel sequence: {sequence}");
        var rounds = new List<RoundInfo>();
        var (hidden, extra) = (0, 0);
        for (var i = 0; i < sequence.Length; i++)
        {
            var sign = sequence[i];
            var round = rounds.LastOrDefault();
            if (char.IsAsciiDigit(sign))
            {
                if (extra > 0 && round != null)
                    (round.ExtraTransformations ??= []).Add(new TransformationData { SliceIndex = sign - '0' });
                else if (extra <= 0 && hidden <= 0)
                    rounds.Add(new RoundInfo { SliceIndex = sign - '0' });
                else if (extra <= 0)
                    SetLastAmount(round?.HiddenRewards, TakeRun(sequence, ref i, char.IsAsciiDigit));
            }
            else if (!char.IsLetter(sign))
            {
                hidden += sign == '[' ? 1 : sign == ']' ? -1 : 0;
                extra += sign == '{' ? 1 : sign == '}' ? -1 : 0;
            }
            else if (hidden > 0 && extra <= 0)
            {
                if (round != null)
                    (round.HiddenRewards ??= []).Add(TypeOf(sign) is { } type ? new ItemData(type, 1) : new ItemData(ItemType.Coin, 100));
            }
            else
            {
                var run = TakeRun(sequence, ref i, char.IsLetter);
                var target = extra > 0 ? round?.ExtraTransformations?.LastOrDefault()
                    : round != null ? round.Transformation = new TransformationData { SliceIndex = round.SliceIndex }
                    : null;
                if (target != null)
                    (target.Type, target.Multiplier) = (TypeOf(run[0]) ?? ItemType.Coin, MultiplierOf(run));
            }
        }
        return [.. rounds];
    }

    /// <summary>Reads an item such as "m6".</summary>
    public static bool TryParseItem(string text, out ItemData item)
    {
        var type = text.Length > 0 ? TypeOf(text[0]) : null;
        item = new ItemData(type ?? ItemType.Coin, type == null ? 0 : AmountOf(text[1..]));
        return type != null;
    }

    public ItemData[] ParseInitialItems(string initialItemsStr)
    {
        var items = new List<ItemData>();
        for (var i = 0; i < initialItemsStr.Length; i++)
        {
            var letter = initialItemsStr[i];
            if (!char.IsLetter(letter))
                continue;
            i++;
            var amount = TakeRun(initialItemsStr, ref i, char.IsAsciiDigit);
            if (TypeOf(letter) is { } type)
            {
                items.Add(new ItemData(type, AmountOf(amount)));
                continue;
            }
            ConsoleLog.Write($"Wheel item type unknown: {letter}");
            items.Add(DrawCoins());
        }
        return [.. items];
    }

    public ItemData ParseSingleItem(string itemString)
    {
        if (TryParseItem(itemString, out var item))
            return item;
        if (itemString != "")
            ConsoleLog.Error("Item type unknown");
        return DrawCoins();
    }

    public static void ApplyRoundTransformations(ItemData[] activeItems, RoundInfo roundInfo)
    {
        if (roundInfo.Transformation != null)
            ApplyTransformation(activeItems, roundInfo.Transformation);
        foreach (var extra in roundInfo.ExtraTransformations ?? [])
            ApplyTransformation(activeItems, extra);
    }

    public static void ApplyTransformation(ItemData[] activeItems, TransformationData transformation)
    {
        if (transformation.SliceIndex >= activeItems.Length)
            return;
        ref var item = ref activeItems[transformation.SliceIndex];
        item = new ItemData(transformation.Type, Math.Max(1, item.ConvertTo(transformation.Type, transformation.Multiplier)));
    }

    /// <summary>Plays the rounds ahead, so that no gift box opens empty.</summary>
    static void FillGiftBoxes(RoundInfo[] rounds, ItemData[] slices)
    {
        foreach (var round in rounds)
        {
            if (slices[round.SliceIndex].Type == ItemType.GiftBox && round.HiddenRewards == null)
            {
                ConsoleLog.Warning($"Nothing is written into the wheel's gift box on slice {round.SliceIndex}; it holds what drawn ones do.");
                round.HiddenRewards = [UsualGift];
            }
            ApplyRoundTransformations(slices, round);
        }
    }

    /// <summary>Stays the same on every computer and with every version, so that the same text always gives the same slices.</summary>
    internal static int LegacyHash(string text)
    {
        unchecked
        {
            var (even, odd) = (5381, 5381);
            for (var i = 0; i < text.Length && text[i] != '\0'; i++)
            {
                if (i % 2 == 0)
                    even = even * 33 ^ text[i];
                else
                    odd = odd * 33 ^ text[i];
            }
            return even + odd * 1566083941;
        }
    }

    ItemData DrawCoins() => new(ItemType.Coin, 5 * (_random ?? PCGRandom.Default).NextInt(2, 10));

    /// <summary>The first letter counts 2 or 3 as the others do; a letter of another kind counts as a capital.</summary>
    static int MultiplierOf(string run) => run.Sum(letter => letter == char.ToLowerInvariant(run[0]) ? 2 : 3);

    static ItemType? TypeOf(char letter) => ItemCharDict.TryGetValue(char.ToLowerInvariant(letter), out var type) ? type : null;

    static int AmountOf(string digits) => int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var amount) ? amount : 1;

    static void SetLastAmount(List<ItemData>? rewards, string digits)
    {
        if (rewards is { Count: > 0 })
            rewards[^1] = rewards[^1] with { Amount = AmountOf(digits) };
    }

    /// <summary>Takes all signs of a kind from here on, and stays on the last one.</summary>
    static string TakeRun(string text, ref int at, Predicate<char> belongs)
    {
        var start = at;
        while (at < text.Length && belongs(text[at]))
            at++;
        return text[start..at--];
    }
}
