using System;
using System.IO;
using Tervin.Engine;

namespace Velk.Tests.Engine;

/// <summary>A program without a window, with a data folder of its own that goes when the test is over.</summary>
sealed class TestProgram : IDisposable
{
    readonly StringWriter _log = new();
    readonly TextWriter _output = ConsoleLog.Output;

    public TestProgram(Action? prepare = null)
    {
        ConsoleLog.Output = _log;
        Folder = Directory.CreateTempSubdirectory("velk").FullName;
        prepare?.Invoke();
        Host = Start();
    }

    public string Folder { get; }

    public HeadlessHost Host { get; private set; }

    public string Log => _log.ToString();

    /// <summary>Ends the program and starts it again on the same data.</summary>
    public void Restart(Action? between = null)
    {
        Host.Dispose();
        between?.Invoke();
        Host = Start();
    }

    public void Dispose()
    {
        Host.Dispose();
        ConsoleLog.Output = _output;
        Directory.Delete(Folder, recursive: true);
    }

    HeadlessHost Start() => new(new AppDefinition(), new AppOptions { DataFolder = Folder });
}
