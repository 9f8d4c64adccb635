/*
 * Settles the player's id on a computer by loading and saving it in the cloud folder. Each load or
 * save ends in one of the base class's success or failure handlers, and Authenticate runs the same
 * load after registering its callback. The answers go through the main thread's queue, so the
 * handlers run there.
 */
using System;
using Tervin.Platform;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.GameData;

/// <summary>Shares the id with the player's other computers, through the folder that they have chosen.</summary>
sealed class UserIdentificationDesktop : BaseUserIdentification
{
    const string CloudId = "QZL.TervinID";

    public override void Authenticate(Action<bool> callback)
    {
        // Set before the load starts, so that the callback is in place whenever the answer comes.
        SetAuthenticationCallback(callback);
        CheckCloudId();
    }

    protected override void GetNativeId(Action<string> callback) => callback(Guid.NewGuid().ToString());

    /// <summary>
    /// No second store exists on the device: nothing is written, and GetSharedId answers with empty
    /// text.
    /// </summary>
    protected override void SetSharedId(string id)
    {
    }

    protected override string GetSharedId() => "";

    protected override bool IsSharedVerified() => false;

    protected override void SetSharedVerified()
    {
    }

    protected override void CheckCloudId() => CloudFolder.Load(CloudId, (id, answer) => MainThreadDispatcher.Enqueue(() =>
    {
        if (answer == CloudAnswer.Done)
            OnCloudRetrieveSucceeded(id);
        else
            OnCloudRetrieveFailed();
    }));

    protected override void SetCloudId(string id) => CloudFolder.Save(CloudId, id, answer => MainThreadDispatcher.Enqueue(() =>
    {
        if (answer == CloudAnswer.Done)
            OnCloudSaveSucceeded();
        else
            OnCloudSaveFailed();
    }));

    protected override void SetAuthStatus() => SetAuth(CloudFolder.IsChosen ? AuthStatus.Authenticated : AuthStatus.NotAuthenticated);
}
