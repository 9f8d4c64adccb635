using System;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Tervin.Quassel.Tools;

/// <summary>Reads texts that follow a form of their own.</summary>
public static partial class QuasselParser
{
    /// <summary>Negative, zero or positive as the first version is lower than, equal to or higher than the second.</summary>
    public static int CompareVersions(string? version1, string? version2)
    {
        if (string.IsNullOrWhiteSpace(version1) || string.IsNullOrWhiteSpace(version2))
            return 0;

        var first = version1.Split('.', StringSplitOptions.RemoveEmptyEntries);
        var second = version2.Split('.', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < Math.Max(first.Length, second.Length); i++)
        {
            var left = i < first.Length ? first[i] : "0";
            var right = i < second.Length ? second[i] : "0";
            if (left != right)
                return ComparePieces(Piece().Match(left).Groups, Piece().Match(right).Groups);
        }
        return 0;
    }

    static int ComparePieces(GroupCollection left, GroupCollection right)
    {
        if (Number(left[1]) != Number(right[1]))
            return Number(left[1]) - Number(right[1]);

        // A finished version ranks above its own previews: 1.0 above 1.0b2.
        var (leftLetters, rightLetters) = (left[2].Value, right[2].Value);
        if (leftLetters == rightLetters)
            return Number(left[3]) - Number(right[3]);
        if (leftLetters == "" || rightLetters == "")
            return leftLetters == "" ? 1 : -1;
        return string.Compare(leftLetters, rightLetters, StringComparison.OrdinalIgnoreCase);
    }

    static int Number(Group group) =>
        int.TryParse(group.Value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;

    [GeneratedRegex(@"^(\d*).*?([a-zA-Z]*).*?(\d*)$", RegexOptions.CultureInvariant)]
    private static partial Regex Piece();
}
