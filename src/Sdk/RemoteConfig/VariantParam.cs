/*
 * Decides whether one variant applies to the player. Every condition must hold, but a single test
 * may list alternatives parted by "||", of which one is enough. Tests read a user property from
 * Analytics, except "quassel_version", which is measured against the SDK's own version and
 * edition.
 */
using System.Collections.Generic;
using System.Globalization;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>One variant of a value with the tests that a player must pass to get it.</summary>
sealed class VariantParam(Dictionary<string, JsonObject> members)
{
    const string SdkVersion = "quassel_version";

    readonly Dictionary<string, JsonObject> _conditions = members.GetValueOrDefault("conditions").DictValue;

    public string? Value { get; } = members.GetValueOrDefault("value").StringValue;

    public bool CheckConditions()
    {
        foreach (var (property, test) in _conditions)
        {
            if (!Check(property, test.StringValue ?? ""))
                return false;
        }
        return true;
    }

    static bool Check(string property, string test)
    {
        var value = property == SdkVersion ? null : Analytics.GetUserProperty(property);
        // An unset property fails whatever the test. Past this line, a null value can only mean
        // the SDK test, which the loop relies on.
        if (property != SdkVersion && value == null)
            return false;
        foreach (var token in test.Split("||"))
        {
            if (value == null ? HasSdk(token.Trim()) : Holds(value, token))
                return true;
        }
        return false;
    }

    static bool HasSdk(string requirement)
    {
        var parts = requirement.Split('/');
        // "12/3" asks for version 12 or more and edition 3 or more; "12" leaves the edition open.
        return int.TryParse(parts[0], out var version)
            && ResourceData.Instance.QuasselVersion >= version
            && (parts.Length == 1 || int.TryParse(parts[1], out var edition) && ResourceData.Instance.QuasselEdition >= edition);
    }

    static bool Holds(string value, string token)
    {
        // For the token "<10", the sign is at 0 and the limit is 10, so "7" passes and "10" does
        // not. Text before the sign is ignored.
        var at = token.IndexOf('<');
        if (at < 0)
            at = token.IndexOf('>');
        if (at < 0)
            return value == token.Trim();

        // What is no number is neither more nor less than anything.
        return TryRead(value, out var own) && TryRead(token[(at + 1)..], out var limit) && (token[at] == '<' ? own < limit : own > limit);
    }

    static bool TryRead(string text, out double number) =>
        double.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out number);
}
