using System;

namespace Palvo.Runtime.WrappedQuassel.GameData;

/// <summary>Where failures are reported.</summary>
public interface IAnalyticsWrapper
{
    void LogException(Exception exception);
}
