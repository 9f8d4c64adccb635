/*
 * Writes whole numbers and reads them from numbers, texts and true. Numbers pass through Fit,
 * which turns one outside the range of T into 0 instead of cutting it off.
 */
using System;
using System.Globalization;
using System.Numerics;

namespace Tervin.Quassel.Tools;

/// <summary>Whole numbers of any width. One that does not fit reads as 0.</summary>
sealed class IntegerType<T> : JsonType<T> where T : struct, IBinaryInteger<T>
{
    const double TwoTo63 = 9223372036854775808;

    public override void Write(QuasselJson.Serializer output, T value) => output.Add(value);

    public override void Read(JsonTree tree, int node, ref T value) => value = tree.Kind(node) switch
    {
        JsonKind.Integer => Fit(tree.Integer(node)),
        JsonKind.Unsigned => Fit(unchecked((ulong)tree.Integer(node))),
        JsonKind.True => T.One,
        JsonKind.Float => Round(tree.Float(node)),
        JsonKind.Text => Parse(tree.Characters(node)),
        _ => T.Zero,
    };

    /// <summary>
    /// Halves go to the even neighbour, so 2.5 gives 2 and 3.5 gives 4. The two ranges keep the
    /// casts within long and ulong; NaN matches neither and gives 0.
    /// </summary>
    static T Round(double number) => Math.Round(number) switch
    {
        >= -TwoTo63 and < TwoTo63 and var whole => Fit((long)whole),
        >= TwoTo63 and < 2 * TwoTo63 and var large => Fit((ulong)large),
        _ => T.Zero,
    };

    static T Parse(ReadOnlySpan<char> text) =>
        T.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : T.Zero;

    static T Fit<TSource>(TSource number) where TSource : IBinaryInteger<TSource>
    {
        // For a byte, 300 becomes 255, which is not 300, so the result is 0. A truncating
        // conversion would let -1 pass as a ulong, since it survives the way back.
        var fitted = T.CreateSaturating(number);
        return TSource.CreateSaturating(fitted) == number ? fitted : T.Zero;
    }
}
