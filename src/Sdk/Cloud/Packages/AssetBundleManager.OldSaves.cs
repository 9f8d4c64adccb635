/*
 * Moves the package records, the list of undeleted files and the two force markers from the
 * preferences into the file store. Init runs it before it reads any of them, so the rest of the
 * class sees only the new form. Each old key is deleted as it is read, so later starts find
 * nothing to move.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools;

// Old versions kept their records among the preferences.
public static partial class AssetBundleManager
{
    static void MigrateOldPrefsData()
    {
        if (TakeOldText("QZL.AssetBundle.Hashtable") is { } hashtable)
        {
            foreach (var (name, record) in QuasselJson.DeserializeOrDefault<Dictionary<string, string>>(hashtable) ?? [])
                TakeOldRecord(name, record.Split('|'));
            SaveHashtable();
        }
        if (TakeOldText("QZL.AssetBundle.Uncleared") is { } uncleared)
        {
            var versions = uncleared.Split('\n').Select(static line => line.Split('|')).Where(static pieces => pieces is [not "", not ""]);
            // ToDictionary throws on a repeated key, so the first line counts: "a|1" followed by
            // "a|2" keeps 1.
            PersistentData.Set(UNCLEARED_CACHE_PD, versions.DistinctBy(static pieces => pieces[0]).ToDictionary(static pieces => pieces[0], static pieces => pieces[1]), DOMAIN);
        }
        // Zero need not be copied, since Init reads a missing number as 0.
        if (Preferences.GetInt("QZL.AssetBundle.RefreshHash") is not 0 and var number)
            PersistentData.Set(FORCE_REFRESH_PD, number, DOMAIN);
        Preferences.Delete("QZL.AssetBundle.RefreshHash");
        if (TakeOldText("QZL.AssetBundle.InvalidateHash") is { } hash)
            PersistentData.Set(FORCE_INVALIDATE_PD, hash, DOMAIN);
    }

    // A damaged record costs a download, nothing more.
    static void TakeOldRecord(string name, string[] pieces)
    {
        if (pieces.Length < 4)
            return;
        try
        {
            var folder = pieces[0].Trim('/');
            // Builds the same path as GetPath: folder "/x/y/" and name "z" give "x/y/z".
            _BundleHashtable[folder == "" ? name : $"{folder}/{name}"] = new BundleData(pieces);
        }
        catch (FormatException)
        {
            Log.Warning(Tag.ASSET, $"The old record of {name} is damaged.");
        }
    }

    static string? TakeOldText(string key)
    {
        var text = Preferences.GetText(key);
        Preferences.Delete(key);
        return text == "" ? null : text;
    }
}
