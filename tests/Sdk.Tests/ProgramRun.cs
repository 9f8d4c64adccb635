using System;
using System.Linq;
using System.Threading;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>A program that consists of the SDK and two empty scenes. Its computer tells no region unless one is given.</summary>
sealed class ProgramRun(
    bool isDevelopment = false, bool isOnline = true, string? folder = null, DateTime? now = null, Action? beforeStart = null, string region = "")
    : HeadlessProgram(
        Define(beforeStart), new AppOptions { DataFolder = folder, IsDevelopment = isDevelopment, IsOnline = isOnline }, now,
        new RecordedServices { Region = region })
{
    /// <summary>The SDK's own lines of a kind, without the time that ends them.</summary>
    public string[] SdkLines(LogKind kind) =>
        [.. Lines.Where(line => line.Kind == kind && line.Text.StartsWith("QUASSEL/")).Select(line => line.Text[..line.Text.LastIndexOf('\n')])];

    /// <summary>Lets the program run until something has happened that takes its own time, such as an answer from a server.</summary>
    public void WaitFor(Func<bool> condition)
    {
        for (var end = DateTime.UtcNow.AddSeconds(20); !condition() && DateTime.UtcNow < end; Thread.Sleep(1))
            Host.Frames();
        Assert.True(condition(), Log);
    }

    static AppDefinition Define(Action? beforeStart)
    {
        var program = new AppDefinition { Scenes = [new SceneDefinition("First", static _ => { }), new SceneDefinition("Second", static _ => { })] };
        // The content of a game would bring it.
        program.BeforeFirstPicture.Add(static () => Resources.Register("QuasselRemoteDefaults", ""));
        if (beforeStart != null)
            program.BeforeFirstPicture.Add(beforeStart);
        Tervin.Quassel.Sdk.AddTo(program);
        return program;
    }
}
