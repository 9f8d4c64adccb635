using System;

namespace Tervin.Quassel.Tools;

/// <summary>Tells the crash reports that a stored value could not be brought together with the cloud's.</summary>
sealed class UserDataSyncException(UserDataErrorReason reason, string message) : Exception(message)
{
    public UserDataErrorReason Reason => reason;
}
