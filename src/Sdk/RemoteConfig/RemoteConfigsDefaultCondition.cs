/*
 * Splits an expression at "&&" once, in the constructor, and keeps what it finds as an app id, a
 * version test and a list of countries. IsConditionMet then compares these with the running
 * program and the player, and all three must agree. Clauses are recognised by the names they
 * contain, and a later clause of the same kind replaces an earlier one.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>A named condition on the program, its version and the player's country.</summary>
sealed class RemoteConfigsDefaultCondition
{
    public RemoteConfigsDefaultCondition(string name, string expression)
    {
        Name = name;
        foreach (var clause in expression.Split("&&"))
            Read(clause);
    }

    public string Name { get; }

    /// <summary>Without one the condition never holds.</summary>
    public string? PlatformId { get; private set; }

    public string Version { get; private set; } = "";

    public string VersionComparator { get; private set; } = "";

    /// <summary>The countries it holds in; empty or none means any.</summary>
    public List<string>? Countries { get; private set; } = [];

    public bool IsConditionMet() => PlatformId == Analytics.GetAppId() && IsVersionMet() && IsCountryMet();

    void Read(string clause)
    {
        if (clause.Contains("app.id", StringComparison.Ordinal))
            PlatformId = Quoted(clause);
        if (clause.Contains("app.version", StringComparison.Ordinal))
        {
            Version = Quoted(clause);
            // "app.version.>=(['1.2.0'])" splits at the points into "app", "version", ">=(['1" and
            // so on; the third part, cut at the bracket, leaves ">=".
            VersionComparator = clause.Split('.') is [_, _, var comparator, ..] ? comparator.Split('(')[0] : "";
            // Version and comparator are kept together or not at all; an empty Version means no
            // version test.
            if (Version == "" || VersionComparator == "")
                Version = VersionComparator = "";
        }
        if (clause.Contains("device.country", StringComparison.Ordinal))
            Countries = ReadCountries(clause);
    }

    static string Quoted(string clause) => clause.Split('\'') is [_, var text, ..] ? text : "";

    static List<string>? ReadCountries(string clause)
    {
        const string marker = "in ";

        var start = clause.IndexOf(marker, StringComparison.Ordinal);
        // From "device.country in ['US', 'DE']" this takes "['US', 'DE']" and swaps the quotes to
        // make it a JSON list.
        return start < 0 ? [] : QuasselJson.DeserializeOrDefault<List<string>>(clause[(start + marker.Length)..].Replace('\'', '"'));
    }

    bool IsVersionMet()
    {
        if (Version == "")
            return true;
        // System.Version needs two to four numeric parts, and a part left out ranks below zero:
        // 1.2 is less than 1.2.0.
        if (System.Version.TryParse(App.Version, out var own) && System.Version.TryParse(Version, out var asked))
            return Compares(own.CompareTo(asked));

        // Not whole versions: part by part, as far as both go.
        foreach (var (ownPart, askedPart) in App.Version.Split('.').Zip(Version.Split('.')))
        {
            // The first differing pair decides, so "1.10.0-beta" is above "1.9" before "0-beta" is
            // ever read.
            if (!int.TryParse(ownPart, out var ownNumber) || !int.TryParse(askedPart, out var askedNumber))
                return false;
            if (ownNumber != askedNumber)
                return Compares(ownNumber.CompareTo(askedNumber));
        }
        return Compares(0);
    }

    bool Compares(int difference) => VersionComparator switch
    {
        ">" => difference > 0,
        "<" => difference < 0,
        ">=" => difference >= 0,
        "<=" => difference <= 0,
        "exactlyMatches" => difference == 0,
        _ => false,
    };

    bool IsCountryMet()
    {
        if (Countries is not { Count: > 0 })
            return true;
        // A confident location goes before the device's region. The code is put in capitals, so
        // the listed countries must be in capitals to match.
        var country = GeoLocation.IsConfident() ? GeoLocation.GetLocationData().CountryCode : PreciseLocale.GetRegion();
        return Countries.Contains((country ?? "").ToUpperInvariant());
    }
}
