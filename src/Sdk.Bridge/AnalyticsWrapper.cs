using System;
using Palvo.Runtime.WrappedQuassel.GameData;
using Sdk = Tervin.Quassel.GameData.Analytics;

namespace Tervin.Palvo.Quassel;

/// <summary>Takes the framework's failures to the crash reports.</summary>
public sealed class AnalyticsWrapper : IAnalyticsWrapper
{
    public void LogException(Exception exception) => Sdk.LogException(exception);
}
