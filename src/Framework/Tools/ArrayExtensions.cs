/*
 * Adds small helpers to lists, arrays, sequences and strings. The random picks make a new
 * PCGRandom on each call and take no seed; a repeatable result comes only from Shuffle and
 * ShuffledCopy with a seed.
 */
using System.Collections.Generic;
using System.Linq;

namespace Tervin.Palvo.Tools;

/// <summary>Random picks, shuffles and access from the end, for lists and arrays.</summary>
public static class ArrayExtensions
{
    public static T GetLast<T>(this List<T> list) => list[list.Count - 1];

    /// <summary>
    /// Index 0 is the last element: of five elements, index 1 gives the one at 3.
    /// </summary>
    public static T GetReverse<T>(this List<T> list, int index) => list[list.Count - 1 - index];

    public static T GetRandom<T>(this List<T> array) => array[new PCGRandom().NextInt(0, array.Count)];

    public static T GetRandom<T>(this T[] array) => array[new PCGRandom().NextInt(0, array.Length)];

    /// <summary>A random element other than the excluded one; the excluded one only where there is no other.</summary>
    public static T GetRandom<T>(this List<T> array, T exclude)
    {
        var comparer = EqualityComparer<T>.Default;
        // Checked first because the loop below ends only if another value can be drawn. In 7, 7, 3
        // without 7 it draws until it meets the 3; in 7, 7 it returns the first draw.
        var hasOther = array.Exists(element => !comparer.Equals(element, exclude));
        while (true)
        {
            var drawn = array.GetRandom();
            if (!hasOther || !comparer.Equals(drawn, exclude))
                return drawn;
        }
    }

    public static T PopRandom<T>(this List<T> array)
    {
        var index = new PCGRandom().NextInt(0, array.Count);
        var element = array[index];
        array.RemoveAt(index);
        return element;
    }

    public static bool IsEmpty<T>(this IEnumerable<T> list) => !list.Any();

    public static bool IsEmpty<T0, T1>(this SortedList<T0, T1> list) where T0 : notnull => list.Count == 0;

    /// <summary>Shuffles in place; a seed other than -1 always gives the same order.</summary>
    public static void Shuffle<T>(this List<T> list, int seed = -1)
    {
        var random = seed == -1 ? new PCGRandom() : new PCGRandom(seed);
        for (var i = 0; i < list.Count; i++)
        {
            // Each step draws from the whole list, so changing this range or the loop's direction
            // would change the order that a seed gives.
            var j = random.NextInt(0, list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    public static List<T> ShuffledCopy<T>(this List<T> list, int seed = -1)
    {
        var copy = new List<T>(list);
        copy.Shuffle(seed);
        return copy;
    }

    /// <summary>
    /// This is the list's own Reverse, which works in place.
    /// </summary>
    public static void Revert<T>(this List<T> list) => list.Reverse();

    /// <summary>
    /// An empty text is returned whatever the count; otherwise a count above the length throws.
    /// </summary>
    public static string CutFromEnd(this string original, int count) => original.Length == 0 ? original : original[..^count];
}
