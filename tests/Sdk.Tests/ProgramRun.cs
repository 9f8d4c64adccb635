using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Tervin.Engine;

namespace Velk.Tests.Sdk;

/// <summary>A program that consists of the SDK and two empty scenes, with everything it wrote into the console log.</summary>
sealed class ProgramRun : IDisposable
{
    readonly string _folder;
    readonly bool _ownsFolder;
    readonly TextWriter _output = ConsoleLog.Output;

    public ProgramRun(bool isDevelopment = false, bool isOnline = true, string? folder = null, DateTime? now = null, Action? beforeStart = null)
    {
        _ownsFolder = folder == null;
        _folder = folder ?? Directory.CreateTempSubdirectory("velk").FullName;
        ConsoleLog.Output = TextWriter.Null;
        ConsoleLog.Written += Remember;

        var program = new AppDefinition { Scenes = [new SceneDefinition("First", static _ => { }), new SceneDefinition("Second", static _ => { })] };
        if (beforeStart != null)
            program.BeforeFirstPicture.Add(beforeStart);
        Tervin.Quassel.Sdk.AddTo(program);
        Host = new HeadlessHost(program, new AppOptions { DataFolder = _folder, IsDevelopment = isDevelopment, IsOnline = isOnline }, now: now);
    }

    public HeadlessHost Host { get; }

    public List<(LogKind Kind, string Text)> Lines { get; } = [];

    /// <summary>The SDK's own lines of a kind, without the time that ends them.</summary>
    public string[] SdkLines(LogKind kind) =>
        [.. Lines.Where(line => line.Kind == kind && line.Text.StartsWith("QUASSEL/")).Select(line => line.Text[..line.Text.LastIndexOf('\n')])];

    public void Dispose()
    {
        Host.Dispose();
        ConsoleLog.Written -= Remember;
        ConsoleLog.Output = _output;
        if (_ownsFolder)
            Directory.Delete(_folder, recursive: true);
    }

    void Remember(LogKind kind, string text)
    {
        lock (Lines)
            Lines.Add((kind, text));
    }
}
