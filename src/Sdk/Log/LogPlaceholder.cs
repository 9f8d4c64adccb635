using Tervin.Engine;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Core;

/// <summary>The log of every platform: each line ends with the local time, and players see none.</summary>
sealed class LogPlaceholder : BaseLog
{
    protected override string MessageWithTime(string message) => message + Clock.Now.ToString("\nHH:mm:ss.fff");

    protected internal override void SetFirstLevel()
    {
        if (!Initializer.IsDebug && !SuperUser.IsActive())
            return;
        Level = SuperUser.VerboseModeActive() ? LogLevel.Verbose : LogLevel.Info;
    }
}
