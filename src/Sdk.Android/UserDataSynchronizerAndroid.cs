/*
 * Reads and writes the player's texts in the cloud for the base class, through the phone's games
 * service. Each of the six kinds of request has a Line of its own, so a slow load of the data does
 * not hold up a timestamp or a save. When the service answers, the Line first lets the next
 * request go; then the method reports the result, and Answer picks which of the caller's actions
 * to run.
 */
using System;
using System.Collections.Generic;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Keeps the copy among the texts that a phone's games service holds for the player.</summary>
sealed class UserDataSynchronizerAndroid : BaseUserDataSynchronizer
{
    /// <summary>
    /// Lines are split by kind of request, not by key: two specific loads with different keys still
    /// share one line.
    /// </summary>
    readonly Line _timestampLoads = new();
    readonly Line _timestampSaves = new();
    readonly Line _dataLoads = new();
    readonly Line _dataSaves = new();
    readonly Line _specificLoads = new();
    readonly Line _specificSaves = new();

    protected override void GetLastCloudUpdateTimestamp(Action<string> onSuccess, Action? onFail) =>
        _timestampLoads.Load(DEVICE_TIMESTAMPS_KEY, (value, result, info) =>
        {
            Log.Info(Tag.CLOUD, $"Cloud Last Device Retrieve Completed\nvalue: {value}, result: {(int)result}");
            LogNativeResult("timestamp", "get", result, info);
            if (result != CloudSaveResult.Success)
                Log.Error(Tag.CLOUD, $"Failed to retrieve last device timestamp. Result: {result}");
            // There is no separate action for an empty value here: after Success, onSuccess gets
            // "" when nothing was stored.
            Answer(result, () => onSuccess(value), onFail);
        });

    protected override void SetLastCloudUpdateTimestamp(string lastCloudUpdateTimestamp, Action onSuccess, Action? onFail) =>
        _timestampSaves.Save(DEVICE_TIMESTAMPS_KEY, lastCloudUpdateTimestamp, (result, info) =>
        {
            Log.Info(Tag.CLOUD, $"Cloud Last Device Save Completed\nresult: {(int)result}");
            LogNativeResult("timestamp", "set", result, info);
            if (result != CloudSaveResult.Success)
                Log.Error(Tag.CLOUD, $"Failed to save last device timestamp. Result: {result}");
            Answer(result, onSuccess, onFail);
        });

    protected override void GetCloudData(Action<string> onSuccess, Action onEmpty, Action onFail) =>
        _dataLoads.Load(cloudDataKey, (value, result, info) =>
        {
            Analytics.LogUserDataAttemptEvent(result, "retrieve");
            LogNativeResult("data", "get", result, info);
            // Emptiness counts only after Success. A failed load that brings "" still ends in
            // onFail, because Answer looks at the result first.
            Answer(result, value == "" ? onEmpty : () => onSuccess(value), onFail);
        });

    protected override void SetCloudData(string data, Action onSuccess, Action onFail) =>
        _dataSaves.Save(cloudDataKey, data, (result, info) =>
        {
            Analytics.LogUserDataAttemptEvent(result, "save");
            LogNativeResult("data", "set", result, info);
            // CloudValueChanged is not Success, so the caller's onFail runs as well, after
            // BeOvertaken.
            if (result == CloudSaveResult.CloudValueChanged)
                BeOvertaken();
            Answer(result, onSuccess, onFail);
        });

    protected override void GetSpecificCloudData(string key, Action<string> onSuccess, Action onEmpty, Action onFail) =>
        _specificLoads.Load(key, (value, result, info) =>
        {
            Log.Info(Tag.CLOUD, $"Specific Cloud Data Retrieve Completed\nvalue: {value}, result: {(int)result}");
            LogNativeResult("specific", "get", result, info);
            Answer(result, value == "" ? onEmpty : () => onSuccess(value), onFail);
        });

    protected override void SetSpecificCloudData(string key, string data, Action onSuccess, Action onFail) =>
        _specificSaves.Save(key, data, (result, info) =>
        {
            Log.Info(Tag.CLOUD, $"Specific Cloud Data Save Completed\nresult: {(int)result}");
            LogNativeResult("specific", "set", result, info);
            Answer(result, onSuccess, onFail);
        });

    /// <summary>
    /// Success alone leads to onSuccess; any other result, even a number the enum does not name,
    /// leads to onFail.
    /// </summary>
    static void Answer(CloudSaveResult result, Action? onSuccess, Action? onFail) => (result == CloudSaveResult.Success ? onSuccess : onFail).SafeInvoke();

    /// <summary>The service takes one request of each kind at a time. Those that come meanwhile wait their turn: none is left without an answer.</summary>
    sealed class Line
    {
        readonly Queue<Action> _waiting = [];
        bool _isBusy;

        public void Load(string key, Action<string, CloudSaveResult, string> completed) => Enter(() => NativeServicesAndroid.RetrieveStringFromCloud(key, (value, status, info) =>
        {
            // The line moves on before the caller hears the answer, so an exception in completed
            // does not keep the next request from beginning. A request made inside completed takes
            // its place behind those already waiting.
            Leave();
            // A null becomes "", so a caller's single check for "" covers a missing value too.
            completed(value ?? "", (CloudSaveResult)status, info);
        }));

        public void Save(string key, string text, Action<CloudSaveResult, string> completed) => Enter(() => NativeServicesAndroid.SaveStringToCloud(key, text, (status, info) =>
        {
            Leave();
            completed((CloudSaveResult)status, info);
        }));

        void Enter(Action begin)
        {
            if (_isBusy)
            {
                // The stored action holds its own key and text, and reaches the service only when
                // Leave takes it out, first come, first served.
                _waiting.Enqueue(begin);
                return;
            }
            // Only once it has begun: a call that fails at once must not hold up the others.
            begin();
            _isBusy = true;
        }

        void Leave()
        {
            // The flag must fall before Enter, which would otherwise put the request back at the
            // end of the queue. With B and C waiting, the answer to A clears the flag and begins
            // B, while C stays in the queue.
            _isBusy = false;
            if (_waiting.TryDequeue(out var next))
                Enter(next);
        }
    }
}
