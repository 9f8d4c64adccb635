using System.Collections.Generic;
using System.Globalization;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>One named value that goes with an analytics event.</summary>
public readonly record struct EventParam(string Key, object? Value)
{
    public override string ToString() => $"{Key}: {QuasselJson.Serialize(Value)}";

    /// <summary>The pair of texts that install attribution takes.</summary>
    public KeyValuePair<string, string?> ToAppsflyerParameter() => new(Key, Value switch
    {
        null => null,
        string text => text,
        int or long => string.Create(CultureInfo.InvariantCulture, $"{Value}"),
        float or double => string.Create(CultureInfo.InvariantCulture, $"{Value}"),
        _ => QuasselJson.Serialize(Value),
    });
}
