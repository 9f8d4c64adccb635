/*
 * Writes a struct as a JSON array of its parts and reads it back, by treating the struct's own
 * memory as a row of parts. Both ways go through Parts, so the order in memory is the order in the
 * JSON.
 */
using System;
using System.Runtime.InteropServices;

namespace Tervin.Quassel.Tools;

/// <summary>Points, sizes and rectangles: a list of their parts. Missing parts at the end are 0 where the type allows it.</summary>
sealed class VectorType<T, TPart>(int shortest, string format, Func<JsonObject, TPart> read) : JsonType<T>
    where T : struct
    where TPart : unmanaged, ISpanFormattable
{
    public override void Write(QuasselJson.Serializer output, T value)
    {
        var separator = '[';
        foreach (var part in Parts(ref value))
        {
            output.Add(separator);
            output.Add(part, format);
            separator = ',';
        }
        output.Add(']');
    }

    public override void Read(JsonTree tree, int node, ref T value)
    {
        value = default;
        var parts = Parts(ref value);
        var elements = tree.ToJsonObject(node).ArrayValue;
        // With shortest 2 and a struct of three parts, two elements leave the third at 0; one or
        // four leave all at default.
        if (elements.Length < shortest || elements.Length > parts.Length)
            return;
        for (var i = 0; i < elements.Length; i++)
            parts[i] = read(elements[i]);
    }

    /// <summary>
    /// The span lies over the caller's variable, so setting a part changes value itself.
    /// </summary>
    static Span<TPart> Parts(ref T value) => MemoryMarshal.Cast<T, TPart>(new Span<T>(ref value));
}
