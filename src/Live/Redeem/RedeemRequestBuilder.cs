using System.Collections.Generic;
using System.Globalization;

namespace Velk.Redeem;

/// <summary>Writes down what the service learns of a code and its player.</summary>
public static class RedeemRequestBuilder
{
    public static IReadOnlyDictionary<string, string> Build(string? code, int level, string? lang) => new Dictionary<string, string>
    {
        ["code"] = code?.Trim().ToUpperInvariant() ?? "",
        ["level"] = level.ToString(CultureInfo.InvariantCulture),
        ["lang"] = lang ?? "",
    };
}
