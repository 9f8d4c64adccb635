/*
 * Keeps the player's id as one text in the cloud of the phone's games service and reports each
 * outcome to the base class. Authenticate and CheckCloudId both start a retrieval that ends in
 * OnRetrieved; SetCloudId starts a save that ends in OnSaved. Those two methods log the attempt
 * and turn the service's status number into the base class's success or failure call.
 */
using System;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>Shares the id with the player's other devices, through a phone's games service.</summary>
sealed class UserIdentificationAndroid : BaseUserIdentification
{
    const string CloudId = "QZL.TervinID";
    const int SignedIn = 0;

    public override void Authenticate(Action<bool> callback)
    {
        // The callback is set before the request, so it is in place when the answer arrives.
        SetAuthenticationCallback(callback);
        NativeServicesAndroid.RetrieveStringFromCloudAfterAuth(CloudId, OnRetrieved, force: true);
    }

    protected override void GetNativeId(Action<string> callback) => NativeServicesAndroid.GetAppSetId(callback);

    /// <summary>
    /// Nothing is shared on the device itself here: setting does nothing, reading gives an empty
    /// text, and the id never counts as verified.
    /// </summary>
    protected override void SetSharedId(string id)
    {
    }

    protected override string GetSharedId() => "";

    protected override bool IsSharedVerified() => false;

    protected override void SetSharedVerified()
    {
    }

    protected override void CheckCloudId()
    {
        // Without the manual setting, the retrieval goes through the sign-in call, unforced. With
        // it, the id is read only if the player is already signed in.
        if (!DeveloperData.Instance.UserIdentificationManual.Android)
        {
            NativeServicesAndroid.RetrieveStringFromCloudAfterAuth(CloudId, OnRetrieved, force: false);
            return;
        }
        // The game itself says when the player signs in: nobody is asked here.
        NativeServicesAndroid.AlreadyAuthenticated(code =>
        {
            if (code != SignedIn)
            {
                Log.Info(Tag.CLOUD, "User identification is disabled for Android");
                // Not being signed in is reported as a failed retrieval, so the base class still
                // gets its answer.
                OnCloudRetrieveFailed();
                return;
            }
            Log.Info(Tag.CLOUD, "User already authenticated");
            NativeServicesAndroid.RetrieveStringFromCloud(CloudId, OnRetrieved);
        });
    }

    protected override void SetCloudId(string id) => NativeServicesAndroid.SaveStringToCloud(CloudId, id, OnSaved);

    protected override void SetAuthStatus() =>
        NativeServicesAndroid.AlreadyAuthenticated(code => SetAuth(code == SignedIn ? AuthStatus.Authenticated : AuthStatus.NotAuthenticated));

    void OnRetrieved(string id, int status, string error)
    {
        Analytics.LogUserIdAttemptEvent((CloudSaveResult)status, "retrieve");
        if ((CloudSaveResult)status == CloudSaveResult.Success)
            OnCloudRetrieveSucceeded(id);
        else
            OnCloudRetrieveFailed();
    }

    void OnSaved(int status, string error)
    {
        Analytics.LogUserIdAttemptEvent((CloudSaveResult)status, "save");
        if ((CloudSaveResult)status == CloudSaveResult.Success)
            OnCloudSaveSucceeded();
        else
            OnCloudSaveFailed();
    }
}
