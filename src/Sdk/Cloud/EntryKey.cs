using System;
using System.IO.Enumeration;

namespace Tervin.Quassel.Tools;

/// <summary>
/// Names everything that is stored: a preference by its key, a value of the file store by its domain, "/" and its key. In a rule, "*"
/// stands for anything.
/// </summary>
public static class EntryKey
{
    /// <summary>False, and the key alone, for a preference.</summary>
    public static bool TryGetDomainAndKey(string entryKey, out string key, out string? domain)
    {
        var end = entryKey.LastIndexOf('/');
        (key, domain) = (entryKey[(end + 1)..], end < 0 ? null : entryKey[..end]);
        return end >= 0;
    }

    public static bool IsPattern(string rule) => rule.Contains('*');

    /// <summary>Whether a rule speaks of an entry.</summary>
    public static bool Fits(string rule, string entryKey)
    {
        if (!IsPattern(rule))
            return rule == entryKey;
        var (ruleEnd, entryEnd) = (rule.LastIndexOf('/'), entryKey.LastIndexOf('/'));
        if (ruleEnd < 0 || entryEnd < 0)
            return ruleEnd == entryEnd && Matches(rule, entryKey);
        return Matches(rule.AsSpan(0, ruleEnd), entryKey.AsSpan(0, entryEnd)) && Matches(rule.AsSpan(ruleEnd + 1), entryKey.AsSpan(entryEnd + 1));
    }

    /// <summary>The entry that belongs to another: what the "*" of the other's rule stood for, it stands for here too.</summary>
    public static string Accompany(string linked, string rule, string entryKey)
    {
        var star = rule.IndexOf('*');
        return star < 0 ? linked : linked.Replace("*", entryKey[star..^(rule.Length - star - 1)], StringComparison.Ordinal);
    }

    static bool Matches(ReadOnlySpan<char> rule, ReadOnlySpan<char> name) => FileSystemName.MatchesSimpleExpression(rule, name, ignoreCase: false);
}
