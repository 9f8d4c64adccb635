/*
 * Converts enumerations based on int by reinterpreting their bits, without boxing, and falls back
 * to Enum.TryParse for other input when reading; writing one with another base throws.
 */
using System;
using System.Runtime.CompilerServices;

namespace Tervin.Quassel.Tools;

/// <summary>Enumerations are written as numbers and read from numbers or names.</summary>
sealed class EnumType<T> : JsonType<T> where T : struct, Enum
{
    static readonly bool IsInt = Enum.GetUnderlyingType(typeof(T)) == typeof(int);

    public override void Write(QuasselJson.Serializer output, T value)
    {
        if (!IsInt)
            throw new NotSupportedException($"{typeof(T)} is not based on int; only such enumerations can be written.");
        output.Add(Unsafe.As<T, int>(ref value));
    }

    public override void Read(JsonTree tree, int node, ref T value)
    {
        // Without the range test the cast would cut larger numbers to a wrong value; a number that
        // no member has is kept as it is.
        if (IsInt && tree.Kind(node) == JsonKind.Integer && tree.Integer(node) is >= int.MinValue and <= int.MaxValue and var number)
        {
            var whole = (int)number;
            value = Unsafe.As<int, T>(ref whole);
            return;
        }
        value = Enum.TryParse<T>(tree.ToJsonObject(node).StringValue, ignoreCase: true, out var named) ? named : default;
    }
}
