using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Velk.Tests.Game;

/// <summary>What is written to the log while it listens.</summary>
sealed class LogLines : List<string>, IDisposable
{
    public LogLines() => ConsoleLog.Written += Listen;

    public void Dispose() => ConsoleLog.Written -= Listen;

    void Listen(LogKind kind, string message) => Add(message);
}
