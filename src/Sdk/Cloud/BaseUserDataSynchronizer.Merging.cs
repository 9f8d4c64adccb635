/*
 * Brings the cloud's data and the local data together after a request.
 * CompareCloudAndLocalTimestamp finds out whether a fetch is needed, and
 * FetchUserDataSuccessCallback turns away data of a newer form, only compares when the data are
 * locked, and otherwise merges. In the merge SetUserPrefs lets Select choose a side, takes over
 * the cloud's plain entries if that side won, and then settles entries with a rule of their own
 * one by one. _latestServerData holds what the cloud is believed to have. The paths for a finished
 * fetch or comparison end the request before they call SyncUserData.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

// What the cloud holds and what is here become one. All of it reaches the disk in one write.
abstract partial class BaseUserDataSynchronizer
{
    /// <summary>
    /// Written in the "domain/key" form, so the version travels among the data as one more entry.
    /// </summary>
    const string DataVersionEntry = $"{CLOUD_SAVE_PD_DOMAIN}/{LOCAL_DATA_VERSION_PD_KEY}";
    const int LongestReport = 95;
    const int MostReports = 16;

    static int LocalDataVersion => CloudPrefsConfig.Instance.LocalDataVersion;

    void CompareCloudAndLocalTimestamp(string dataTimestamps)
    {
        // The answer holds a timestamp for each program, and only this one's counts. A text that
        // cannot be read gives an empty table and so is treated as no data.
        var cloudTimestamp = ReadTimestamps(dataTimestamps).GetValueOrDefault(App.Identifier);
        if (cloudTimestamp == null)
        {
            Log.Info(Tag.CLOUD, "No data timestamps found.");
            LogUserDataEvent("retrieve", "no_data_for_game");
            _latestServerData = [];
            EndRequest(CloudStanding.InStep, [], CloudFetchStatus.NoData);
            SyncUserData(forceSync: false);
        }
        else if (cloudTimestamp != GetLocalDataTimestamp())
        {
            Log.Info(Tag.CLOUD, "Device and cloud has different timestamps. Fetching user data.");
            Preferences.Set(LAST_CLOUD_DEVICE_CHANGE_KEY, cloudTimestamp);
            FetchUserData(cloudTimestamp);
        }
        else
        {
            Log.Info(Tag.CLOUD, "Cloud data is already synced.");
            LogUserDataEvent("retrieve", "already_synced");
            // Equal timestamps spare the fetch, so the cloud's copy has to be worked out from what
            // is stored here.
            SetLocalDataAsLatestServerData();
            EndRequest(CloudStanding.InStep, [], CloudFetchStatus.AlreadySynced);
            // Empty means that SetLocalDataAsLatestServerData gave up, because a copy it accepts
            // holds at least the data version.
            if (_latestServerData!.Count == 0)
                SyncUserData(forceSync: false);
        }
    }

    // The copy is what is here, but for what never got there.
    void SetLocalDataAsLatestServerData()
    {
        // Holds the values the cloud still has for entries that were changed here since; null
        // stands for an entry the cloud does not have.
        var pending = Preferences.GetText(LOCAL_DATA_SYNCED_VALUES_KEY, "{}");
        var snapshot = TakeSnapshot();
        _latestServerData = [];
        // A program that was killed had no time to send what it has kept here.
        if (pending == INITIALIZE_EMPTY_KEY || PersistentData.Get(SYNCED_SELECTION_PD_KEY, "", CLOUD_SAVE_PD_DOMAIN) != SelectionOf(snapshot))
            return;
        // Starts from the local values and puts the cloud's back where they differ. With 120 coins
        // here and 100 pending, the copy says 100, so the change still counts as unsent.
        _latestServerData = snapshot;
        foreach (var (entry, value) in ReadEntries(pending))
        {
            if (value == null)
                _latestServerData.Remove(entry);
            else if (_latestServerData.ContainsKey(entry))
                _latestServerData[entry] = value;
        }
        InjectDataVersion(_latestServerData);
    }

    /// <summary>
    /// Keeps the figures that the selection rules look at, as the cloud has them. If the local ones
    /// differ at the next start, something was not sent and the copy is not relied on.
    /// </summary>
    void NoteSynced(Dictionary<string, object?> data) => PersistentData.Set(SYNCED_SELECTION_PD_KEY, SelectionOf(data), CLOUD_SAVE_PD_DOMAIN);

    /// <summary>
    /// The invariant culture makes 12.5 the same text under any language setting; otherwise a
    /// changed language would look like changed data.
    /// </summary>
    string SelectionOf(Dictionary<string, object?> data) =>
        string.Join(' ', _selectionDict.Keys.Select(entry => Convert.ToString(data.GetValueOrDefault(entry), CultureInfo.InvariantCulture)));

    /// <summary>Notes which form the data have. Returns whether the cloud's had another.</summary>
    bool InjectDataVersion(Dictionary<string, object?> data)
    {
        // The version is set before the comparison, so when data is _latestServerData itself the
        // answer is false.
        data[DataVersionEntry] = LocalDataVersion;
        return ReadDataVersion(_latestServerData) != LocalDataVersion;
    }

    /// <summary>
    /// Data without a readable version count as having the local one and are therefore accepted.
    /// </summary>
    static int GetCloudDataVersion(Dictionary<string, object?> snapshot) => ReadDataVersion(snapshot) ?? LocalDataVersion;

    // One that is no number counts as missing: a fetch always ends, or the start would wait for it.
    static int? ReadDataVersion(Dictionary<string, object?>? data) =>
        int.TryParse(Convert.ToString(data?.GetValueOrDefault(DataVersionEntry), CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out var version)
            ? version
            : null;

    /// <summary>Whether a newer version of the game is known to have saved: its data are left alone until this one is renewed, too.</summary>
    bool CheckPendingDataVersionUpdate()
    {
        // FetchUserDataSuccessCallback stored this number when it met newer data. With 4 detected
        // and 3 here the answer is true without another fetch, until a program with version 4 or
        // higher runs.
        var detected = PersistentData.Get(DETECTED_DATA_VERSION_PD_KEY, 0, CLOUD_SAVE_PD_DOMAIN);
        if (LocalDataVersion >= detected)
            return false;
        Log.Info(Tag.CLOUD, $"Pending data version update (client: {LocalDataVersion}, cloud: {detected})");
        TellNewDataVersion(detected, new EventParam("pending", 1));
        return true;
    }

    void TellNewDataVersion(int cloudVersion, params ReadOnlySpan<EventParam> parameters)
    {
        // The standing is set before others are told, and the request is ended last, with no
        // changes, since nothing was taken over.
        _standing = CloudStanding.Outdated;
        LogUserDataEvent("retrieve", "version_skip", [new("version_local", LocalDataVersion), new("version_cloud", cloudVersion), .. parameters]);
        UserDataSynchronizer.TellNewDataVersion();
        EndRequest(CloudStanding.Outdated, [], CloudFetchStatus.NewDataSchema);
    }

    void FetchUserDataSuccessCallback(string jsonResponse, string requestedDataTimestamp)
    {
        if (Log.CompareLevel(LogLevel.Verbose))
            Log.Verbose(Tag.CLOUD, $"User data fetched successfully: {requestedDataTimestamp}\n{jsonResponse}");
        else
            Log.Info(Tag.CLOUD, "User data fetched successfully.");

        var snapshot = ReadEntries(jsonResponse);
        var version = GetCloudDataVersion(snapshot);
        // The check comes before anything is written: data of a newer form must not be mixed with
        // the local ones. The number is kept for CheckPendingDataVersionUpdate.
        if (version > LocalDataVersion)
        {
            PersistentData.Set(DETECTED_DATA_VERSION_PD_KEY, version, CLOUD_SAVE_PD_DOMAIN);
            Log.Info(Tag.CLOUD, $"New data version detected (client: {LocalDataVersion}, cloud: {version}). Skipping data apply.");
            TellNewDataVersion(version);
            return;
        }
        if (_lockUserData)
        {
            Compare(snapshot);
            return;
        }
        Dictionary<string, object> changed = [];
        // The values, the timestamp and the synced selection belong together. If the timestamp
        // were saved alone, the next start would take the device for synced and never fetch the
        // missing values.
        PersistentData.SaveTogether(() =>
        {
            SetUserPrefs(snapshot, out changed);
            Preferences.Set(LAST_DATA_CHANGE_KEY, requestedDataTimestamp);
            // Notes the cloud's figures and not the merged ones, so if the local data won, the
            // difference remains visible until they have been sent.
            NoteSynced(snapshot);
        });
        EndRequest(CloudStanding.InStep, changed, CloudFetchStatus.Success);
        // After the merge this device can hold values that the cloud lacks, such as a higher count
        // that was kept.
        SyncUserData(forceSync: true, "post_fetch");
    }

    /// <summary>The cloud has answered when the game had begun already, so nothing of it is taken over any more.</summary>
    void Compare(Dictionary<string, object?> snapshot)
    {
        // Only the selection rules are asked here, and nothing is written. If the cloud's data
        // would have won, BeOvertaken handles it; otherwise the snapshot becomes the known copy
        // and the game goes on with its own values.
        if (Select(snapshot, out _))
        {
            BeOvertaken();
            return;
        }
        _latestServerData = snapshot;
        EndRequest(CloudStanding.InStep, [], CloudFetchStatus.Success);
        SyncUserData(forceSync: false);
    }

    void FetchUserDataEmptyCallback()
    {
        // An empty copy, unlike null, says that the cloud was asked and had nothing.
        _latestServerData = [];
        EndRequest(CloudStanding.InStep, [], CloudFetchStatus.Empty);
        Log.Info(Tag.CLOUD, "User data not found on server. Syncing local data.");
        SyncUserData(forceSync: true, "post_fetch");
    }

    void FetchUserDataFailCallback()
    {
        FailRequest();
        Log.Error(Tag.CLOUD, "Failed to fetch cloud data");
    }

    void SetUserPrefs(Dictionary<string, object?> cloudData, out Dictionary<string, object> changedData)
    {
        changedData = [];
        _latestServerData = cloudData;
        var isCloudChosen = Select(cloudData, out var decision);
        Log.Verbose(Tag.CLOUD, $"Using {(isCloudChosen ? "cloud" : "local")} data based on selection rules");
        // Plain entries are taken only if the cloud won, while those with a rule are compared in
        // either case. The plain ones go first, and ComesWhole keeps the two steps from touching
        // the same entry.
        if (isCloudChosen)
            ApplyServerDataExceptCombinationEntries(cloudData, changedData);
        var conflicts = new List<string>();
        HandleComparisonRules(cloudData, isCloudChosen, changedData, conflicts);
        if (Log.CompareLevel(LogLevel.Verbose))
            Log.Verbose(Tag.CLOUD, "Changed local keys: " + QuasselJson.Serialize(changedData));
        LogUserDataEvent("conflict_resolution", isCloudChosen ? "cloud_won" : "local_won",
        [
            new("changed", changedData.Count), new("server_keys", cloudData.Count), new("selection_rules", _selectionDict.Count),
            new("combination_rules", _combinationDict.Count), new("sel_rule", decision), new("combo_conflict_count", conflicts.Count),
            .. ConflictTexts.PackConflictChunks(conflicts, LongestReport, MostReports).Select(static (text, i) => new EventParam($"c{i}", text)),
        ]);
    }

    /// <summary>Whether the cloud's data are taken as a whole, and which rule said so.</summary>
    bool Select(Dictionary<string, object?> cloudData, out string decision)
    {
        decision = "none";
        // The first rule that finds a difference decides. If the cloud has spent 9.99 and this
        // device 4.99 under Higher, the cloud wins; equal values pass the question on to the next
        // rule, and if none is left the local data stay.
        foreach (var (entry, type) in _selectionDict)
        {
            if (cloudData.GetValueOrDefault(entry) is not { } value)
            {
                // A figure that only this device has speaks for the local data at once; one that
                // neither has says nothing.
                if (IsStored(entry))
                    return false;
                continue;
            }
            var preference = 0;
            var local = GetLocalValue(entry);
            // A value that cannot be compared leaves the preference at 0, so the next rule is
            // asked.
            Guard(entry, () => preference = Comparison(entry, type, value));
            if (preference == 0)
                continue;
            decision = ConflictTexts.Describe(entry, type, preference > 0, local, value);
            return preference > 0;
        }
        return false;
    }

    void ApplyServerDataExceptCombinationEntries(Dictionary<string, object?> cloudData, Dictionary<string, object> changedData)
    {
        foreach (var (entry, value) in cloudData)
        {
            if (value != null && ComesWhole(entry))
                Take(entry, value, changedData);
        }
        // What the other device has no more, or never had, is gone here as well.
        var gone = cloudData.Where(static entry => entry.Value == null).Select(static entry => entry.Key).ToList();
        // Copied to a list first, because Delete changes the stores that StoredEntries is still
        // reading.
        foreach (var entry in StoredEntries().ToList())
        {
            // An entry that the cloud merely does not mention stays. It goes only if a null entry
            // covers it: with "level_*" null and "level_3" set to 7, "level_3" is kept and
            // "level_4" deleted.
            if (cloudData.GetValueOrDefault(entry) == null && ComesWhole(entry) && gone.Exists(rule => EntryKey.Fits(rule, entry)))
                Delete(entry);
        }

        // A linked key goes with its parent as long as the two devices differ in that.
        bool ComesWhole(string entry) => RuleOf(entry) == null && !(ParentOf(entry) is { } parent && Differs(parent, cloudData));
    }

    void HandleComparisonRules(Dictionary<string, object?> cloudData, bool isCloudChosen, Dictionary<string, object> changedData, List<string> conflicts)
    {
        foreach (var (entry, value) in cloudData)
        {
            if (value == null || RuleOf(entry) is not { } rule)
                continue;
            Guard(entry, () =>
            {
                // Read before anything is taken over, since the report needs the old value.
                var local = GetLocalValue(entry);
                if (rule.comparisonType == ComparisonType.Custom)
                {
                    ApplyCustomRule(entry, value, isCloudChosen, changedData, out var reason, out var changeHappened);
                    // Combine can report a change although nothing was stored, if its text was
                    // null or the same as before; such a case is no conflict.
                    if (changeHappened && changedData.ContainsKey(entry) && local is string { Length: > 0 })
                        conflicts.Add($"{entry}:Custom:applied:{reason}");
                    return;
                }
                // Above 0 the cloud's value is preferred, below 0 the local one, and 0 changes
                // nothing.
                var preference = Comparison(entry, rule.comparisonType, value);
                // The latest value is that of the device whose data were chosen.
                if (rule.comparisonType == ComparisonType.Latest && preference < 0 && isCloudChosen)
                    preference = 1;
                // A difference is reported whichever side wins, but not when there was nothing
                // here to lose.
                if (preference != 0 && local is not (null or ""))
                    conflicts.Add(ConflictTexts.Describe(entry, rule.comparisonType, preference > 0, local, value));
                // Linked entries follow only a parent that really changed. If the local parent is
                // kept, ComesWhole has held back its linked entries as well, so both stay from the
                // same device.
                if (preference > 0 && Take(entry, value, changedData))
                    ApplyLinkedKeys(rule, entry, cloudData, changedData);
            });
        }
    }

    void ApplyLinkedKeys(KeyComparisonInfo rule, string parentKey, Dictionary<string, object?> cloudData, Dictionary<string, object> changedData)
    {
        foreach (var linked in rule.linkedKeys ?? [])
        {
            if (linked == null)
                continue;
            // Gives the linked entry that belongs to this very parent when the rule's key is a
            // pattern.
            var entry = EntryKey.Accompany(linked, rule.key, parentKey);
            // A linked entry must not stay behind from the old parent: it is deleted if the cloud
            // lists the linked key but has no value for this entry. If the key is not listed at
            // all, the local value stays.
            if (cloudData.GetValueOrDefault(entry) is { } value)
                Take(entry, value, changedData);
            else if (cloudData.ContainsKey(linked))
                Delete(entry);
        }
    }

    void ApplyCustomRule(
        string entryKey, object serverValueRaw, bool isCloudChosen, Dictionary<string, object> changedData, out string reason, out bool changeHappened)
    {
        (reason, changeHappened) = ("", false);
        // Without a combinator the local value stays, whichever side was chosen.
        if (Combinators.Create(entryKey, RuleOf(entryKey)?.combinatorTypeRef, LogUserDataError) is not { } combinator)
            return;
        var (values, key, domain) = Access(entryKey, DataType.String);
        // Both texts are read before the combinator runs, and a failure on either side ends the
        // rule with the local value untouched.
        if (!Try(UserDataErrorReason.SerializeFailed, "failed to serialize server value to string", () => QuasselJson.ConvertTo<string>(serverValueRaw), out var server)
            || !Try(UserDataErrorReason.ReadLocalFailed, "failed to read local value", () => (string?)values.GetPrefsUntyped(key, domain), out var local))
            return;
        string? final;
        try
        {
            // Set before Combine, so that the combinator can let the chosen side settle a tie.
            combinator.IsCloudChosen = isCloudChosen;
            changeHappened = combinator.Combine(server, local, out final, out reason);
        }
        catch (Exception exception)
        {
            LogUserDataError(UserDataErrorReason.CombineThrew,
                $"Custom rule for '{entryKey}': combinator '{RuleOf(entryKey)!.combinatorTypeRef}' threw {Combinators.Describe(exception)} during Combine");
            return;
        }
        if (!changeHappened)
            return;
        // Null is refused rather than taken as a wish to delete; the entry keeps its local value.
        if (final == null)
            LogUserDataError(UserDataErrorReason.NullFinalValue,
                $"Custom rule for '{entryKey}': combinator '{RuleOf(entryKey)!.combinatorTypeRef}' returned true with null finalValue");
        else if (values.SetPrefsIfDifferent(key, domain, final))
            changedData[entryKey] = final;

        bool Try(UserDataErrorReason error, string what, Func<string?> read, out string? text)
        {
            text = null;
            try
            {
                text = read();
                return true;
            }
            catch (Exception exception)
            {
                LogUserDataError(error, $"Custom rule for '{entryKey}': {what} ({Combinators.Describe(exception)})");
                return false;
            }
        }
    }

    /// <summary>Takes over a value of the cloud, if the cloud has a say in it. Returns whether that changed anything.</summary>
    bool Take(string entryKey, object value, Dictionary<string, object> changedData)
    {
        var isChanged = false;
        // An entry the cloud sends but that is not tracked here is passed over without a message.
        if (ConfigOf(entryKey) is { } config)
        {
            Guard(entryKey, () =>
            {
                var (values, key, domain) = Access(entryKey, config.dataType);
                isChanged = values.SetPrefsIfDifferent(key, domain, value);
            });
        }
        // If the value could not be converted, Guard has logged it and isChanged is still false,
        // so the entry is not listed as changed.
        if (isChanged)
            changedData[entryKey] = value;
        return isChanged;
    }

    static void Delete(string entryKey)
    {
        if (EntryKey.TryGetDomainAndKey(entryKey, out var key, out var domain))
            PersistentData.Delete(key, domain);
        else
            Preferences.Delete(key);
    }

    int Comparison(string entryKey, ComparisonType comparisonType, object fetchedValue)
    {
        // Rules exist only for tracked keys, so a config is found here. Guard would not catch the
        // exception that a missing one causes.
        var (values, key, domain) = Access(entryKey, ConfigOf(entryKey)!.dataType);
        return values.CheckIfSuperior(key, domain, fetchedValue, comparisonType);
    }

    /// <summary>
    /// Serves the reports and the test for an empty local value; the decisions themselves come from
    /// Comparison. Null can mean untracked, not stored or unreadable.
    /// </summary>
    object? GetLocalValue(string entryKey)
    {
        if (ConfigOf(entryKey) is not { } config || !IsStored(entryKey))
            return null;
        var (values, key, domain) = Access(entryKey, config.dataType);
        try
        {
            return values.GetPrefsUntyped(key, domain);
        }
        catch (Exception)
        {
            return null;
        }
    }

    /// <summary>Whether the cloud has an entry with another value than the one here.</summary>
    bool Differs(string entryKey, Dictionary<string, object?> cloudData)
    {
        // Without a value in the cloud the parent does not count as different, and its linked
        // entries then come whole like plain ones.
        if (cloudData.GetValueOrDefault(entryKey) is not { } value || ConfigOf(entryKey) is not { } config)
            return false;
        var (values, key, domain) = Access(entryKey, config.dataType);
        try
        {
            return values.CheckIfDifferent(key, domain, value);
        }
        catch (Exception)
        {
            // What cannot be read is never taken over.
            return true;
        }
    }

    // One value that makes no sense costs only itself.
    static void Guard(string entryKey, Action action)
    {
        // Catches what a failed conversion throws, for example a text where a number is expected,
        // and goes on with the next entry. Other exceptions pass through and stop the merge.
        try
        {
            action();
        }
        catch (Exception exception) when (exception is InvalidCastException or FormatException or OverflowException or ArgumentException)
        {
            LogUserDataError(UserDataErrorReason.Unknown, $"The cloud's value of '{entryKey}' is left out: {Combinators.Describe(exception)}");
        }
    }

    static Dictionary<string, string> ReadTimestamps(string text) => QuasselJson.DeserializeOrDefault<Dictionary<string, string>>(text) ?? [];

    /// <summary>
    /// Unreadable text gives an empty table instead of null, so callers can look entries up without
    /// a check.
    /// </summary>
    static Dictionary<string, object?> ReadEntries(string text) => QuasselJson.DeserializeOrDefault<Dictionary<string, object?>>(text) ?? [];
}
