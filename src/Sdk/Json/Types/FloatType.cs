/*
 * Writes floating-point numbers in the format it is given, and reads them from numbers, texts and
 * true.
 */
using System.Globalization;
using System.Numerics;

namespace Tervin.Quassel.Tools;

/// <summary>Numbers with a fraction, written with a fixed number of significant digits.</summary>
sealed class FloatType<T>(string format) : JsonType<T> where T : struct, IBinaryFloatingPointIeee754<T>
{
    public override void Write(QuasselJson.Serializer output, T value) => output.Add(value, format);

    /// <summary>
    /// An unsigned value lies in the signed Integer as the same bits, so -1 there stands for
    /// 18446744073709551615. The text "1,234.5" gives 1234.5; a text that is no number, and any
    /// kind not listed, gives 0.
    /// </summary>
    public override void Read(JsonTree tree, int node, ref T value) => value = tree.Kind(node) switch
    {
        JsonKind.Integer => T.CreateTruncating(tree.Integer(node)),
        JsonKind.Unsigned => T.CreateTruncating(unchecked((ulong)tree.Integer(node))),
        JsonKind.Float => T.CreateTruncating(tree.Float(node)),
        JsonKind.True => T.One,
        JsonKind.Text when T.TryParse(tree.Characters(node), Style, CultureInfo.InvariantCulture, out var number) => number,
        _ => T.Zero,
    };

    const NumberStyles Style = NumberStyles.Float | NumberStyles.AllowThousands;
}
