/*
 * Leaves the callbacks of its overrides uncalled, so nothing may depend on one of them to go on.
 */
using System;

namespace Tervin.Quassel.Tools;

/// <summary>Serves platforms without a store for the player: nothing ever comes or goes.</summary>
sealed class UserDataSynchronizerPlaceholder : BaseUserDataSynchronizer
{
    /// <summary>
    /// No answer will follow, so the request is ended here; otherwise it would still count as being
    /// waited for.
    /// </summary>
    protected override void GetLastCloudUpdateTimestamp(Action<string> onSuccess, Action? onFail) => SetIsRequesting(false);

    protected override void SetLastCloudUpdateTimestamp(string lastCloudUpdateTimestamp, Action onSuccess, Action? onFail)
    {
    }

    protected override void GetCloudData(Action<string> onSuccess, Action onEmpty, Action onFail) => SetIsRequesting(false);

    protected override void SetCloudData(string data, Action onSuccess, Action onFail)
    {
    }

    protected override void GetSpecificCloudData(string key, Action<string> onSuccess, Action onEmpty, Action onFail)
    {
    }

    protected override void SetSpecificCloudData(string key, string data, Action onSuccess, Action onFail)
    {
    }
}
