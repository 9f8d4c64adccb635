/*
 * Reads pair kerning from a font's OpenType positioning table and answers how far the second of
 * two neighbouring letters moves. The constructor walks from the features to their lookups and
 * notes where each pair subtable starts, without unpacking it. Between asks those subtables in the
 * order they were found, takes the first answer and remembers it in two parallel arrays. Offsets
 * are bytes from the start of the raw table.
 */
using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Knows from a font which pairs of letters, such as "AV", stand nearer together or farther apart.</summary>
sealed class KerningTable
{
    const uint PositioningTable = 0x47504F53, KerningFeature = 0x6B65726E;
    const int Pairs = 2, Extension = 9;
    const int Remembered = 4096;

    readonly byte[] _data;
    readonly float _unitsPerEm;
    readonly List<int> _subtables = [];
    readonly int[] _lastPairs = new int[Remembered];
    readonly float[] _lastDistances = new float[Remembered];

    public KerningTable(SKTypeface typeface)
    {
        _unitsPerEm = typeface.UnitsPerEm;
        // A font without this table leaves the list of subtables empty, so Between gives 0 and
        // never reads the data.
        if (!typeface.TryGetTableData(PositioningTable, out _data!))
            return;

        int features = U16(6), lookups = U16(8);
        var seen = new List<int>();
        for (var i = 0; i < U16(features); i++)
        {
            var record = features + 2 + 6 * i;
            if (BinaryPrimitives.ReadUInt32BigEndian(_data.AsSpan(record)) != KerningFeature)
                continue;
            var feature = features + U16(record + 4);
            for (var j = 0; j < U16(feature + 2); j++)
            {
                var lookup = U16(feature + 4 + 2 * j);
                // Several features may name the same lookup; it keeps its first place in the
                // order.
                if (seen.Contains(lookup))
                    continue;
                seen.Add(lookup);
                AddPairs(lookups + U16(lookups + 2 + 2 * lookup));
            }
        }
    }

    /// <summary>By how much the second letter moves, as a share of the text size.</summary>
    public float Between(ushort before, ushort after)
    {
        var pair = before << 16 | after;
        // Pairs share places and overwrite each other: 36 before 57 and 37 before 26 both land on
        // 1173, so the whole pair is compared as well.
        var place = (before * 31 + after) % Remembered;
        if (_lastPairs[place] == pair)
            return _lastDistances[place];

        var distance = 0f;
        foreach (var subtable in _subtables)
        {
            if (Find(subtable, before, after) is not { } units)
                continue;
            distance = units / _unitsPerEm;
            break;
        }
        _lastPairs[place] = pair;
        return _lastDistances[place] = distance;
    }

    void AddPairs(int lookup)
    {
        for (var i = 0; i < U16(lookup + 4); i++)
        {
            var subtable = lookup + U16(lookup + 6 + 2 * i);
            var kind = U16(lookup);
            if (kind == Extension)
            {
                // An extension only points on: the real kind stands inside it, and its 32-bit
                // offset counts from the extension itself.
                kind = U16(subtable + 2);
                subtable += (int)BinaryPrimitives.ReadUInt32BigEndian(_data.AsSpan(subtable + 4));
            }
            if (kind == Pairs)
                _subtables.Add(subtable);
        }
    }

    /// <summary>The pair's distance in font units; none when the subtable leaves the pair to the next one.</summary>
    int? Find(int subtable, ushort before, ushort after)
    {
        var index = IndexIn(subtable + U16(subtable + 2), before);
        if (index < 0)
            return null;
        int firstValue = U16(subtable + 4), secondValue = U16(subtable + 6);
        // Each set bit stands for one two-byte value. With first bits 5 and second bits 0, the
        // values take 4 bytes and the advance lies 2 bytes in.
        var valueSize = 2 * (int.PopCount(firstValue) + int.PopCount(secondValue));
        // Values come in the order of their bits; the advance is the third.
        var advance = 2 * int.PopCount(firstValue & 3);
        var hasAdvance = (firstValue & 4) != 0;

        if (U16(subtable) == 2)
        {
            // The first letter's class chooses the row: classes 2 and 3 with 10 columns give cell
            // 23, at byte 62 when a cell takes 2 bytes. A covered letter gets an answer here, even
            // if it is 0, so later subtables are not asked.
            var row = ClassOf(subtable + U16(subtable + 8), before) * U16(subtable + 14);
            var value = subtable + 16 + (row + ClassOf(subtable + U16(subtable + 10), after)) * valueSize;
            return hasAdvance ? S16(value + advance) : 0;
        }

        var set = subtable + U16(subtable + 10 + 2 * index);
        for (var i = 0; i < U16(set); i++)
        {
            var pair = set + 2 + i * (2 + valueSize);
            if (U16(pair) == after)
                return hasAdvance ? S16(pair + 2 + advance) : 0;
        }
        // The first letter is covered but the pair is not listed, so the next subtable may still
        // know it.
        return null;
    }

    int IndexIn(int coverage, ushort letter)
    {
        var count = U16(coverage + 2);
        if (U16(coverage) == 1)
        {
            for (var i = 0; i < count; i++)
            {
                if (U16(coverage + 4 + 2 * i) == letter)
                    return i;
            }
            return -1;
        }
        for (var range = coverage + 4; range < coverage + 4 + 6 * count; range += 6)
        {
            // In a range from 40 to 50 whose first index is 7, letter 43 has index 10.
            if (letter >= U16(range) && letter <= U16(range + 2))
                return U16(range + 4) + letter - U16(range);
        }
        return -1;
    }

    int ClassOf(int classes, ushort letter)
    {
        if (U16(classes) == 1)
        {
            var index = letter - U16(classes + 2);
            return index >= 0 && index < U16(classes + 4) ? U16(classes + 6 + 2 * index) : 0;
        }
        var end = classes + 4 + 6 * U16(classes + 2);
        for (var range = classes + 4; range < end; range += 6)
        {
            if (letter >= U16(range) && letter <= U16(range + 2))
                return U16(range + 4);
        }
        // Letters that no range lists share class 0, which has its own row and column.
        return 0;
    }

    int U16(int offset) => BinaryPrimitives.ReadUInt16BigEndian(_data.AsSpan(offset));

    int S16(int offset) => BinaryPrimitives.ReadInt16BigEndian(_data.AsSpan(offset));
}
