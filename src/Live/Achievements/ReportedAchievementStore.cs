/*
 * Holds the achievement ids in a set, read once from a comma-separated preference, and writes the
 * whole text back whenever a new id is added. Ids must not contain commas.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Velk.Achievements;

/// <summary>Remembers which achievements the games service knows of.</summary>
public sealed class ReportedAchievementStore
{
    const string Key = "QZL.ReportedAchievements";

    readonly HashSet<string> _ids = [.. Preferences.GetText(Key).Split(',', StringSplitOptions.RemoveEmptyEntries)];

    public bool Contains(string id) => _ids.Contains(id);

    public void Add(string id)
    {
        if (_ids.Add(id))
            Preferences.Set(Key, string.Join(',', _ids));
    }
}
