/*
 * Finds out whether a language has daily levels by loading one level text, january_0, from its
 * folder. The answer, yes or no, is remembered until the app ends, so the text is loaded once per
 * folder.
 */
using System.Collections.Generic;
using Tervin.Engine;

namespace Velk.Modes.Daily;

/// <summary>Knows which languages have daily puzzles.</summary>
public static class DailyLevelAvailability
{
    static readonly Dictionary<string, bool> Known = [];

    static DailyLevelAvailability() => App.Ended += Known.Clear;

    public static bool HasDailyLevelsFor(string baseFolderKey)
    {
        if (baseFolderKey == "")
            return false;
        if (Known.TryGetValue(baseFolderKey, out var isThere))
            return isThere;
        var path = $"DailyLevelData/{baseFolderKey}/january_0";
        isThere = Resources.Text(path) != null;
        Resources.Unload<string>(path);
        return Known[baseFolderKey] = isThere;
    }
}
