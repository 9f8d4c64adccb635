/*
 * Wraps one JSON value and converts it on request. The constructors let in only the types that
 * Value lists, and each property picks its answer by the type it finds, leaving the value as it
 * is. Where nothing fits, the answer is false, 0 or an empty collection; StringValue is null when
 * there is no value. Texts are parsed with the invariant culture, whatever the player's language.
 */
using System.Collections.Generic;
using System.Globalization;

namespace Tervin.Quassel.Tools;

/// <summary>A value read from JSON. Asked for another kind than it is, it answers with what comes closest, or with nothing.</summary>
public readonly struct JsonObject
{
    readonly object? _value;

    public JsonObject(bool value) => _value = value;

    public JsonObject(long value) => _value = value;

    public JsonObject(double value) => _value = value;

    public JsonObject(string? value) => _value = value;

    public JsonObject(JsonObject[]? value) => _value = value;

    public JsonObject(Dictionary<string, JsonObject>? value) => _value = value;

    /// <summary>None, a bool, a long, a double, a text, an array or a map of values.</summary>
    public object? Value => _value;

    public bool BoolValue => _value switch
    {
        bool flag => flag,
        long number => number == 1,
        double number => number == 1,
        string text => text is "true" or "on" or "1",
        _ => false,
    };

    /// <summary>
    /// A fraction is cut off: 2.9 gives 2. A whole number keeps its lowest 32 bits, so 4294967297
    /// gives 1.
    /// </summary>
    public int IntValue => _value is double number ? (int)number : unchecked((int)LongValue);

    /// <summary>
    /// A text must be a whole number: "2.5" gives 0 here, though DoubleValue reads it.
    /// </summary>
    public long LongValue => _value switch
    {
        bool flag => flag ? 1 : 0,
        long number => number,
        double number => (long)number,
        string text => long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0,
        _ => 0,
    };

    public float FloatValue => _value is long number ? number : (float)DoubleValue;

    public double DoubleValue => _value switch
    {
        bool flag => flag ? 1 : 0,
        long number => number,
        double number => number,
        string text => double.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var number) ? number : 0,
        _ => 0,
    };

    /// <summary>
    /// Fifteen digits hide rounding noise: the sum of 0.1 and 0.2 is written as "0.3".
    /// </summary>
    public string? StringValue => _value switch
    {
        null => null,
        string text => text,
        bool flag => flag ? "True" : "False",
        long number => number.ToString(CultureInfo.InvariantCulture),
        double number => number.ToString("G15", CultureInfo.InvariantCulture),
        var other => QuasselJson.Serialize(other),
    };

    public JsonObject[] ArrayValue => _value as JsonObject[] ?? [];

    /// <summary>
    /// A map is handed out itself, not copied; without one, the caller gets a new map that is not
    /// kept here.
    /// </summary>
    public Dictionary<string, JsonObject> DictValue => _value as Dictionary<string, JsonObject> ?? [];

    public override string? ToString() => StringValue;
}
