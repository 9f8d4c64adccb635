using System;

namespace Tervin.Quassel.Native;

/// <summary>Signs the player in to the platform's game centre. Where none has to be asked, that succeeds at once.</summary>
abstract class BaseGameCenterManager
{
    protected virtual void AuthenticateInternal(Action? successCallback, Action? failCallback) => successCallback?.Invoke();

    public virtual bool IsAuthenticated() => false;

    public void Authenticate(Action<GameCenterAuthResult> callback)
    {
        if (IsAuthenticated())
            callback(GameCenterAuthResult.AlreadyAuthenticated);
        else
            AuthenticateInternal(() => callback(GameCenterAuthResult.Success), () => callback(GameCenterAuthResult.Fail));
    }
}
