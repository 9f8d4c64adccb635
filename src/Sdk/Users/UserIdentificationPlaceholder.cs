/*
 * Supplies the id without any cloud: the shared id is simply the local one, sign-in answers false
 * at once, and the cloud steps do no more than end the request.
 */
using System;

namespace Tervin.Quassel.GameData;

/// <summary>Keeps the id on this device alone.</summary>
sealed class UserIdentificationPlaceholder : BaseUserIdentification
{
    public override void Authenticate(Action<bool> callback) => callback(false);

    protected override void GetNativeId(Action<string> callback) => callback(Guid.NewGuid().ToString());

    protected override void SetSharedId(string id) => SetLocalId(id);

    protected override string GetSharedId() => GetLocalId();

    protected override bool IsSharedVerified() => false;

    protected override void SetSharedVerified() => SetLocalVerified();

    /// <summary>
    /// Nothing is looked up, so no later answer could end the request; it has to end here.
    /// </summary>
    protected override void CheckCloudId() => SetIsRequesting(false);

    protected override void SetCloudId(string id) => SetIsRequesting(false);

    protected override void SetAuthStatus() => SetAuth(AuthStatus.NotAuthenticated);
}
