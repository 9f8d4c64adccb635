/*
 * Exchanges the player's data with an HTTP server, or hands a fetch to the platform's store when
 * that server is not in use. Both ways of fetching end in the same three callbacks: data, nothing
 * there, or failure. Saving compares a snapshot with _latestServerData and uploads only the
 * differences, in a coroutine that holds _upload until EndUpload clears it.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Text;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

// The makers' own server in the place of the platform's store. It gets only what has changed, and adds that to what it has.
abstract partial class BaseUserDataSynchronizer
{
    const double FetchLimit = 5;
    const int NotFound = 404;

    /// <summary>
    /// Escaping keeps an ID that contains a slash within one path segment.
    /// </summary>
    string ItemAddress =>
        $"{_userDataConfig!.apiUrl.TrimEnd('/')}/{App.Identifier}/items/{Uri.EscapeDataString(UserIdentification.GetID() ?? "")}";

    void FetchUserData(string requestedDataTimestamp)
    {
        if (ServerSaveActive)
            CoroutineManager.Invoke(FetchUserDataIEnumerator(requestedDataTimestamp));
        else
            GetCloudDataTracked(text => FetchUserDataSuccessCallback(text, requestedDataTimestamp), FetchUserDataEmptyCallback, FetchUserDataFailCallback);
    }

    IEnumerator FetchUserDataIEnumerator(string requestedDataTimestamp)
    {
        var request = new WebRequest(ItemAddress) { TimeLimit = FetchLimit };
        yield return request.Send();
        // A 404 means that nothing is kept for this ID, so it counts as empty and not as a
        // failure.
        if (request.Succeeded)
            FetchUserDataSuccessCallback(request.Text, requestedDataTimestamp);
        else if (request.Status == NotFound)
            FetchUserDataEmptyCallback();
        else
            FetchUserDataFailCallback();
    }

    void SyncServerData(bool forceSync)
    {
        var snapshot = TakeSnapshot();
        var changes = FindChanges(snapshot, out var anyPrimaryKeyChanged);
        var isVersionNew = InjectDataVersion(changes);
        // Holds the cloud's old value of each changed entry: with 5 there and 8 here, changes gets
        // 8 and this gets 5, or null where the cloud had none.
        var before = new Dictionary<string, object?>();
        foreach (var entry in changes.Keys)
            before[entry] = _latestServerData!.GetValueOrDefault(entry);
        Preferences.Set(LOCAL_DATA_SYNCED_VALUES_KEY, QuasselJson.Serialize(before));
        // IsPlayed comes first, so ShouldSendData logs no cooldown skip when nobody has played.
        if (!forceSync && !isVersionNew && !(IsPlayed(snapshot) && ShouldSendData(anyPrimaryKeyChanged)))
            return;
        if (Log.CompareLevel(LogLevel.Verbose))
            Log.Verbose(Tag.CLOUD, "User data changes detected, preparing to send data to cloud: " + QuasselJson.Serialize(changes));
        Log.Info(Tag.CLOUD, "Sending user data...");
        BeginUpload(SendToServer(changes));
    }

    IEnumerator SendToServer(Dictionary<string, object?> changedData)
    {
        yield return UntilOnDisk();
        var request = new WebRequest(ItemAddress, "PUT") { Body = Encoding.UTF8.GetBytes(QuasselJson.Serialize(changedData)) };
        yield return request.Send();
        if (request.Succeeded)
        {
            // The upload stays open here: the callbacks behind the timestamp call EndUpload,
            // whether writing it succeeds or fails.
            UpdateCloudTimestamp(() => SendDataSuccessCallback(changedData));
            yield break;
        }
        Log.Error(Tag.CLOUD, "Failed to sync user data: " + request.Error);
        EndUpload();
    }

    IEnumerator DeleteFromServer(Action<bool> callback)
    {
        var request = new WebRequest(ItemAddress, "DELETE");
        yield return request.Send();
        // Nothing to delete is as good as deleted.
        callback(request.Succeeded || request.Status == NotFound);
    }
}
