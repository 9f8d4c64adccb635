using System;
using System.Collections;
using System.Collections.Generic;
using System.Diagnostics;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

// How what is here gets to the cloud: one copy at a time, and never one that is ahead of this device's own disk.
abstract partial class BaseUserDataSynchronizer
{
    const int DaysOfOthers = 6;

    /// <summary>Seconds.</summary>
    const double LongestFarewell = 3;

    Upload? _upload;

    public bool IsSaving => _upload != null;

    public void SyncUserData(bool forceSync, string source)
    {
        _currentSource = source;
        SyncUserData(forceSync);
    }

    public void SyncUserData(bool forceSync)
    {
        if (_standing == CloudStanding.Outdated)
        {
            Log.Info(Tag.CLOUD, "New data version detected on cloud, skipping sync");
            return;
        }
        // A run that keeps nothing on its own disk has nothing to tell others.
        if (_standing is CloudStanding.Overtaken or CloudStanding.Forgotten || !SavedFiles.AreKept)
            return;
        if (_standing != CloudStanding.InStep)
        {
            Log.Info(Tag.CLOUD, "No server data synced");
            AskAgain();
            return;
        }
        PersistentData.AfterTogether(() =>
        {
            // Several may have asked within one write.
            if (_upload != null)
                _upload.Next = forceSync || _upload.Next == true;
            else if (ServerSaveActive)
                SyncServerData(forceSync);
            else
                SyncCloudData(forceSync);
        });
    }

    public void DeleteUserData(Action<bool> callback)
    {
        // Whoever is signed in nowhere has no copy anywhere.
        if (!IsActive || !ServerSaveActive && UserIdentification.GetAuthStatus() == AuthStatus.NotAuthenticated)
        {
            callback(true);
            return;
        }
        Log.Info(Tag.CLOUD, "Deleting user data...");
        _currentSource = "user_request";
        var before = _standing == CloudStanding.Asked ? CloudStanding.Unknown : _standing;
        _standing = CloudStanding.Forgotten;
        CoroutineManager.Invoke(Delete(before, callback));
    }

    IEnumerator Delete(CloudStanding before, Action<bool> callback)
    {
        // What is on its way must not arrive after the deletion.
        yield return Wait.While(() => IsSaving);
        if (ServerSaveActive)
            yield return DeleteFromServer(End);
        else
            SetCloudDataTracked("delete", "{}", 0, () => End(isDeleted: true), () => End(isDeleted: false));

        void End(bool isDeleted)
        {
            if (isDeleted)
                DeleteUserDataSuccessCallback();
            else
                _standing = before;
            callback.SafeInvoke(isDeleted);
            Analytics.LogUserDataAttemptEvent(isDeleted ? CloudSaveResult.Success : CloudSaveResult.Unknown, "delete");
        }
    }

    static void DeleteUserDataSuccessCallback()
    {
        Preferences.Delete(LOCAL_DATA_SYNCED_VALUES_KEY);
        Preferences.Delete(LAST_DATA_CHANGE_KEY);
        Preferences.Delete(LAST_CLOUD_DEVICE_CHANGE_KEY);
        Preferences.Save();
    }

    // The window may close while an ad has paused the game already: then no pause is told any more.
    void FollowPauses()
    {
        AppPauseTracker.AddPersistentPauseStateChangedListener(paused => SyncWhen(paused));
        BaseMonoManager.AddFocusListener(focused => SyncWhen(!focused));
        var closingTime = 0.0;
        App.Closing += () =>
        {
            closingTime = Clock.SeenTime;
            SyncWhen(true);
        };
        // Nobody plays any more, so waiting a little here costs nothing; the frames between serve the main thread's queue.
        App.HoldClosingWhile(() =>
        {
            // A store that has not answered so far may do so now, and take what was earned; or it never will.
            var isOwed = IsSaving || _standing == CloudStanding.Asked && _lockUserData && Clock.SeenTime - closingTime < LongestFarewell;
            if (isOwed)
                Thread.Sleep(5);
            return isOwed;
        });

        void SyncWhen(bool isLeft)
        {
            if (isLeft)
                SyncUserData(forceSync: false, "app_pause");
        }
    }

    /// <summary>Everything of which the cloud has a copy. What comes whole from one device and is not there stands in it as nothing.</summary>
    Dictionary<string, object?> TakeSnapshot()
    {
        var snapshot = new Dictionary<string, object?>();
        foreach (var entry in StoredEntries())
        {
            var (values, key, domain) = Access(entry, ConfigOf(entry)!.dataType);
            snapshot[entry] = values.GetPrefsUntyped(key, domain);
        }
        foreach (var rule in _trackedKeyConfigsDict.Keys)
        {
            if (!_combinationDict.ContainsKey(rule))
                snapshot.TryAdd(rule, null);
        }
        return snapshot;
    }

    /// <summary>What the cloud does not have like this yet.</summary>
    Dictionary<string, object?> FindChanges(Dictionary<string, object?> snapshot, out bool anyPrimaryKeyChanged)
    {
        var changes = new Dictionary<string, object?>();
        foreach (var (entry, value) in snapshot)
        {
            if (value != null && (_latestServerData!.GetValueOrDefault(entry) == null || Differs(entry, _latestServerData!)))
                changes.Add(entry, value);
        }
        foreach (var (entry, value) in _latestServerData!)
        {
            if (value != null && ConfigOf(entry) != null && !snapshot.ContainsKey(entry))
                changes.Add(entry, null);
        }
        anyPrimaryKeyChanged = false;
        foreach (var entry in changes.Keys)
            anyPrimaryKeyChanged |= ConfigOf(entry)?.updatePriority == UpdatePriority.Primary;
        return changes;
    }

    void SyncCloudData(bool forceSync)
    {
        var snapshot = TakeSnapshot();
        var changes = FindChanges(snapshot, out var anyPrimaryKeyChanged);
        var isVersionNew = InjectDataVersion(snapshot);
        if (changes.Count == 0 && !isVersionNew)
        {
            Log.Info(Tag.CLOUD, "No data changed to sync.");
            return;
        }
        if (!forceSync && !IsPlayed(snapshot))
            return;
        Preferences.Set(LOCAL_DATA_SYNCED_VALUES_KEY, INITIALIZE_EMPTY_KEY);
        if (forceSync || isVersionNew || ShouldSendData(anyPrimaryKeyChanged))
            BeginUpload(SendToPlatform(snapshot));
    }

    /// <summary>
    /// Whether anybody has done anything since the cloud's copy. A new day changes data as well: sent on from a game that was left open, that
    /// would call away whoever plays on another device.
    /// </summary>
    bool IsPlayed(Dictionary<string, object?> snapshot) => _selectionDict.Count == 0 || SelectionOf(snapshot) != SelectionOf(_latestServerData!);

    void BeginUpload(IEnumerator upload)
    {
        _upload = new Upload();
        CoroutineManager.Invoke(upload);
    }

    void EndUpload()
    {
        var next = _upload?.Next;
        _upload = null;
        if (next is { } forced)
            SyncUserData(forced);
    }

    IEnumerator SendToPlatform(Dictionary<string, object?> snapshot)
    {
        var text = Task.Run(() => QuasselJson.Serialize(snapshot));
        yield return UntilOnDisk();
        yield return Wait.Until(() => text.IsCompleted);
        if (PersistentData.IsFailing || Preferences.IsFailing)
        {
            EndUpload();
            yield break;
        }
        if (Log.CompareLevel(LogLevel.Verbose))
            Log.Verbose(Tag.CLOUD, "User data changes detected, preparing to send data to cloud:\n" + text.Result);
        SetCloudDataTracked("save", text.Result, snapshot.Count, () => UpdateCloudTimestamp(() => SendDataSuccessCallback(snapshot)), SetCloudDataFailCallback);
    }

    /// <summary>Until everything that has changed so far is on this device's disk, or the disk has refused it.</summary>
    static Wait UntilOnDisk()
    {
        PersistentData.SaveAll();
        return Wait.Until(static () =>
        {
            Preferences.Hurry();
            return !PersistentData.IsSaving && Preferences.IsSettled;
        });
    }

    void SendDataSuccessCallback(Dictionary<string, object?> data)
    {
        foreach (var (entry, value) in data)
            _latestServerData![entry] = value;
        foreach (var entry in new List<string>(_latestServerData!.Keys))
        {
            if (!data.ContainsKey(entry) && !ServerSaveActive)
                _latestServerData.Remove(entry);
        }
        Preferences.Delete(LOCAL_DATA_SYNCED_VALUES_KEY);
        NoteSynced(_latestServerData);
        Log.Info(Tag.CLOUD, "User data synced successfully.");
        EndUpload();
    }

    void SetCloudDataFailCallback()
    {
        Log.Error(Tag.CLOUD, "Failed to sync user data.");
        EndUpload();
    }

    // Only once the data are there: whoever sees the new time relies on finding them.
    void UpdateCloudTimestamp(Action onSuccess) => GetLastCloudUpdateTimestamp(text =>
    {
        var timestamps = ReadTimestamps(text);
        var now = timestamps[App.Identifier] = CloudTimestamp.Write(Clock.UtcNow.ToLocalTime());
        SetLastCloudUpdateTimestamp(QuasselJson.Serialize(timestamps), () =>
        {
            Preferences.Set(LAST_DATA_CHANGE_KEY, now);
            onSuccess();
            // A program that is killed before this is on the disk takes its own copy for that of another device.
            Preferences.Hurry();
        }, SetCloudDataFailCallback);
    }, SetCloudDataFailCallback);

    bool ShouldSendData(bool anyPrimaryKeyChanged)
    {
        var config = _userDataConfig!;
        var activeDays = SessionTracker.GetActiveDayCount();
        if (activeDays < config.daysBeforeInitialSync)
        {
            Log.Info(Tag.CLOUD, $"User data sync skipped, active day count is less than {config.daysBeforeInitialSync}");
            LogUserDataEvent("save", "cooldown_skip",
                [new("reason", "active_day_threshold"), new("active_days", activeDays), new("threshold", config.daysBeforeInitialSync)]);
            return false;
        }
        var minutes = (int)Math.Max(0, Since(GetLocalDataTimestamp()).TotalMinutes);
        if (minutes >= config.secondaryCooldown)
        {
            Log.Info(Tag.CLOUD, $"Last data change is older than secondary cooldown: {minutes} / {config.secondaryCooldown}");
            return true;
        }
        var days = (int)Math.Max(0, Since(GetCloudDeviceChangeTimestamp()).TotalDays);
        Log.Verbose(Tag.CLOUD, $"Minutes since last data change: {minutes}");
        Log.Verbose(Tag.CLOUD, $"Days since last cloud device change: {days}");
        if (anyPrimaryKeyChanged && days <= DaysOfOthers && minutes >= config.primaryCooldown)
            return true;
        Log.Info(Tag.CLOUD, "User data sync skipped. Cooldown conditions not met");
        LogUserDataEvent("save", "cooldown_skip",
        [
            new("reason", "cooldown_not_met"), new("minutes_since", minutes), new("primary_cooldown", config.primaryCooldown),
            new("secondary_cooldown", config.secondaryCooldown),
        ]);
        return false;

        static TimeSpan Since(string timestamp) => Clock.UtcNow - CloudTimestamp.Read(timestamp).ToUniversalTime();
    }

    void GetCloudDataTracked(Action<string> onSuccess, Action onEmpty, Action onFail)
    {
        var (source, start) = (_currentSource, Stopwatch.GetTimestamp());
        GetCloudData(text => { Report("success"); onSuccess(text); }, () => { Report("no_data"); onEmpty(); }, () => { Report("fail"); onFail(); });

        void Report(string result) => Analytics.LogUserDataEvent("retrieve", result, new("source", source), new("dur", Milliseconds(start)));
    }

    void SetCloudDataTracked(string action, string data, int keyCount, Action onSuccess, Action onFail)
    {
        var (source, start) = (_currentSource, Stopwatch.GetTimestamp());
        SetCloudData(data, () => { Report("success"); onSuccess(); }, () => { Report("fail"); onFail(); });

        void Report(string result) => Analytics.LogUserDataEvent(
            action, result, new("source", source), new("dur", Milliseconds(start)), new("keys", keyCount), new("bytes", data.Length));
    }

    static int Milliseconds(long start) => (int)Stopwatch.GetElapsedTime(start).TotalMilliseconds;

    /// <summary>A copy on its way.</summary>
    sealed class Upload
    {
        /// <summary>Set when another was asked for meanwhile: whether that one is forced.</summary>
        public bool? Next;
    }
}
