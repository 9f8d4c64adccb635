/*
 * Drops reported exceptions when Bridge finds no SDK type for them.
 */
using System;

namespace Palvo.Runtime.WrappedQuassel.GameData;

sealed class AnalyticsPlaceholder : IAnalyticsWrapper
{
    public void LogException(Exception exception)
    {
    }
}
