/*
 * Backs the synchronizer's timestamp, its main data and its specific texts with named entries of
 * CloudFolder. The overrides only choose the entry's name and a label for the log, while Load and
 * Save do the work. An answer from the folder is queued on MainThreadDispatcher, logged there and
 * then turned into a callback.
 */
using System;
using Tervin.Platform;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Tools;

/// <summary>Keeps the copy in the folder that the player has chosen.</summary>
sealed class UserDataSynchronizerDesktop : BaseUserDataSynchronizer
{
    /// <summary>
    /// An empty text reaches onSuccess as it is, since this request has no onEmpty to take it.
    /// </summary>
    protected override void GetLastCloudUpdateTimestamp(Action<string> onSuccess, Action? onFail) =>
        Load("timestamp", DEVICE_TIMESTAMPS_KEY, onSuccess, onFail);

    protected override void SetLastCloudUpdateTimestamp(string lastCloudUpdateTimestamp, Action onSuccess, Action? onFail) =>
        Save("timestamp", DEVICE_TIMESTAMPS_KEY, lastCloudUpdateTimestamp, onSuccess, onFail);

    protected override void GetCloudData(Action<string> onSuccess, Action onEmpty, Action onFail) =>
        Load("data", cloudDataKey, text => Give(text, onSuccess, onEmpty), onFail);

    protected override void SetCloudData(string data, Action onSuccess, Action onFail) => Save("data", cloudDataKey, data, onSuccess, onFail);

    protected override void GetSpecificCloudData(string key, Action<string> onSuccess, Action onEmpty, Action onFail) =>
        Load("specific", key, text => Give(text, onSuccess, onEmpty), onFail);

    protected override void SetSpecificCloudData(string key, string data, Action onSuccess, Action onFail) =>
        Save("specific", key, data, onSuccess, onFail);

    static void Load(string op, string name, Action<string> onSuccess, Action? onFail) => CloudFolder.Load(name, (text, answer) => MainThreadDispatcher.Enqueue(() =>
    {
        // The cast goes by number, so the two enums must keep matching numbers for the log to show
        // the right result.
        LogNativeResult(op, "get", (CloudSaveResult)answer, extraInfo: null);
        if (answer == CloudAnswer.Done)
            onSuccess(text);
        else
            onFail?.Invoke();
    }));

    /// <summary>
    /// A failure without an onFail is only logged.
    /// </summary>
    static void Save(string op, string name, string text, Action onSuccess, Action? onFail) => CloudFolder.Save(name, text, answer => MainThreadDispatcher.Enqueue(() =>
    {
        LogNativeResult(op, "set", (CloudSaveResult)answer, extraInfo: null);
        (answer == CloudAnswer.Done ? onSuccess : onFail)?.Invoke();
    }));

    /// <summary>
    /// A load that is done but brought an empty text counts as having no copy, not as a failure.
    /// </summary>
    static void Give(string text, Action<string> onSuccess, Action onEmpty)
    {
        if (text == "")
            onEmpty();
        else
            onSuccess(text);
    }
}
