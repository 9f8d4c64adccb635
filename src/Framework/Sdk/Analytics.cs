using System;
using Tervin.Palvo.Quassel;

namespace Palvo.Runtime.WrappedQuassel.GameData;

/// <summary>The crash reports, as the framework sees them.</summary>
public static class Analytics
{
    static readonly IAnalyticsWrapper Wrapper = Bridge.Find<IAnalyticsWrapper, AnalyticsPlaceholder>();

    public static void LogException(Exception exception) => Wrapper.LogException(exception);
}
