using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Platform.Notices;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core;

/// <summary>
/// Keeps everything the player must not lose, in named domains of one file each. Changes are written in the background a moment
/// after they are made.
/// </summary>
public static partial class PersistentData
{
    const string DEFAULT_DOMAIN = "Default";
    const int LongestWait = 10_000;

    static readonly ConcurrentDictionary<string, PersistentDataDomain> Data = [];

    static PersistentData() => App.Ended += static () =>
    {
        // What was given up while the program closed is not waited for once more.
        foreach (var domain in Data.Values)
            domain.Hurry();
        SpinWait.SpinUntil(() => !IsSaving, LongestWait);
        foreach (var domain in Data.Values)
            domain.End();
        Data.Clear();
        _travelling = null;
        _afterTogether = null;
        IsFailing = false;
        FailingChanged = null;
    };

    /// <summary>Hears on the main thread when something could not be saved, and when saving works again: the player should know.</summary>
    public static event Action<bool>? FailingChanged;

    /// <summary>Whether something could not be saved. It is tried again until it works.</summary>
    public static bool IsFailing { get; private set; }

    internal static bool HasUnsaved => Data.Values.Any(domain => domain.HasUnsaved);

    /// <summary>Whether something is being saved or waits for it. What the disk refuses does not count.</summary>
    internal static bool IsSaving => Data.Values.Any(domain => domain.IsSaving);

    static string Folder => Path.Combine(DataFolder.Path, "QZL.Preferences");

    internal static void Init()
    {
        AppPauseTracker.AddPersistentPauseStateChangedListener(OnPauseStateChanged);
        // A pause during an ad or a purchase is not reported again when the window closes.
        App.Closing += SaveAll;
        // Nobody plays any more, so waiting a little here costs nothing; the frames between go on serving the main thread's queue.
        App.HoldClosingWhile(() => !SpinWait.SpinUntil(() => !IsSaving, millisecondsTimeout: 10));
        LookForAll();
        FinishTravels();
    }

    /// <summary>Keeps a value; none deletes the key.</summary>
    public static void Set(string key, object? value, string? domain = null)
    {
        if (value == null)
            Delete(key, domain);
        else
            GetDomainData(domain).Set(key, value);
    }

    public static T? Get<T>(string key, T? defaultValue = default, string? domain = null) =>
        TryGet<T>(key, out var value, domain) ? value : defaultValue;

    public static T? Get<T>(string key, Func<T?> defaultValueGetter, string? domain = null) =>
        TryGet<T>(key, out var value, domain) ? value : defaultValueGetter();

    /// <summary>What cannot be read as the wanted type counts as not there: a damaged value must not keep the game from starting.</summary>
    public static bool TryGet<T>(string key, out T? value, string? domain = null)
    {
        value = default;
        if (!GetDomainData(domain).TryGet(key, out var stored))
            return false;
        try
        {
            value = ConvertTo<T>(stored!);
            return true;
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException)
        {
            Log.Warning(Tag.DATA, $"What is stored as {domain}/{key} makes no sense: {exception.Message}");
            return false;
        }
    }

    public static bool Has(string key, string? domain = null) => GetDomainData(domain).TryGet(key, out _);

    public static void Delete(string key, string? domain = null) => GetDomainData(domain).Delete(key);

    /// <summary>Everything that is kept, each as its domain, "/" and its key.</summary>
    public static IEnumerable<string> GetEntries()
    {
        foreach (var file in Directory.Exists(Folder) ? Directory.GetFiles(Folder) : [])
        {
            // What is being written, was damaged or is a copy is no domain of its own, and systems and file services leave files of theirs.
            var name = Path.GetFileName(file);
            if (Path.GetExtension(file) is not (".tmp" or ".corrupted" or PersistentDataFile.CopySuffix)
                && (Data.ContainsKey(name) || PersistentDataDomain.IsThere(name)))
            {
                GetDomainData(name);
            }
        }
        return from domain in Data.Values from key in domain.Keys select $"{domain.Name}/{key}";
    }

    public static void DeleteDomain(string? domain = null)
    {
        var data = GetDomainData(domain);
        data.Clear();
        data.SaveImmediate();
    }

    /// <summary>Deletes everything but the named domains.</summary>
    public static void DeleteAll(params string?[]? preservedDomains)
    {
        var preserved = (preservedDomains ?? []).Select(GetDomainData).ToHashSet();
        lock (Data)
        {
            foreach (var domain in Data.Values.Where(domain => !preserved.Contains(domain)))
            {
                domain.Clear();
                domain.SaveImmediate();
            }
            DeleteStrayFiles();
        }
    }

    /// <summary>Deletes every domain, the preferences and all reports. Until the program ends, nothing is written any more.</summary>
    public static void DeleteForGood()
    {
        DeleteAll();
        SpinWait.SpinUntil(() => !IsSaving, LongestWait);
        Preferences.DeleteForGood();
        OnlineServices.DeleteReports();
        NoticeCenter.Forget();
    }

    /// <summary>Writes what has changed in a domain now instead of in a moment.</summary>
    public static void Save(string? domain = null) => GetDomainData(domain).SaveImmediate();

    public static void SaveAll()
    {
        foreach (var domain in Data.Values)
            domain.SaveImmediate();
    }

    /// <summary>Takes over what the domain's file holds, also when something else has written it.</summary>
    internal static void ReloadDomain(string? domain = null) => GetDomainData(domain).Load();

    // Whether everything is within reach should be known before anything changes, and not when somebody first asks for a domain.
    // Domains that were emptied, as each finished daily puzzle leaves one, go now.
    static void LookForAll()
    {
        foreach (var file in Directory.Exists(Folder) ? Directory.GetFiles(Folder) : [])
        {
            // Copies are only asked for where the file itself fails.
            if (file.EndsWith(PersistentDataFile.CopySuffix, StringComparison.Ordinal))
                continue;
            try
            {
                if (SavedFiles.Read(file) is { } content && PersistentDataDomain.IsEmpty(file, content))
                    DeleteEmpty(file);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                PersistentDataFile.LoseReach(file, exception);
                return;
            }
        }
    }

    static void DeleteEmpty(string file)
    {
        try
        {
            File.Delete(file + PersistentDataFile.CopySuffix);
            File.Delete(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Windows deletes nothing that somebody reads. It has time until another start.
        }
    }

    static void OnPauseStateChanged(bool paused)
    {
        if (paused)
            SaveAll();
    }

    static PersistentDataDomain GetDomainData(string? domain)
    {
        var name = string.IsNullOrEmpty(domain) ? DEFAULT_DOMAIN : domain;
        if (Data.TryGetValue(name, out var known))
            return known;
        // One at a time: two readers of the same file would get into each other's way when they repair it.
        lock (Data)
            return Data.GetOrAdd(name, static name => new PersistentDataDomain(name));
    }

    // Domains in memory look after their own files, so nothing here can hit one that is being written.
    static void DeleteStrayFiles()
    {
        try
        {
            if (!Directory.Exists(Folder))
                return;
            var owned = Data.Values.SelectMany(domain => domain.Files).ToHashSet();
            foreach (var file in Directory.GetFiles(Folder).Where(file => !owned.Contains(file)))
                File.Delete(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            LogException($"Failed to delete directory '{Folder}': {exception.Message}");
        }
    }

    static void UpdateFailing()
    {
        var isFailing = Data.Values.Any(domain => domain.IsFailing);
        if (isFailing == IsFailing)
            return;
        IsFailing = isFailing;
        FailingChanged.SafeInvoke(isFailing);
    }

    static T? ConvertTo<T>(object stored)
    {
        if (stored.GetType() == typeof(T))
            return (T)stored;
        // The file holds a character as a text of one.
        if (typeof(T) == typeof(char) && stored is string { Length: 1 } text)
            return (T)(object)text[0];
        return IsPrimitiveOrString(typeof(T))
            ? QuasselJson.ConvertTo<T>(stored)
            : QuasselJson.Deserialize<T>(stored as string ?? QuasselJson.Serialize(stored));
    }

    static bool IsPrimitiveOrString(Type type) => type.IsPrimitive || type == typeof(string);
}
