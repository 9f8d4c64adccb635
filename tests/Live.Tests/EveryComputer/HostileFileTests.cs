using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Velk.Desktop;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

/// <summary>A few files each. Whoever changes what is stored lets thousands come: VELK_FILES and VELK_SEED say how many, and which.</summary>
public sealed class HostileFileTests : IDisposable
{
    const string Mark = "diary";
    const string MarkDomain = "UserStatsSnapshots";

    readonly string _home = Directory.CreateTempSubdirectory("velk").FullName;

    string Shared => Path.Combine(_home, "shared");

    public void Dispose() => Directory.Delete(_home, recursive: true);

    [Fact]
    public void Whatever_stands_in_a_shared_file_each_computer_starts_and_shares()
    {
        var faults = new List<string>();
        var first = SharedJourneyTests.Read("VELK_SEED", 1);
        for (var seed = first; seed < first + SharedJourneyTests.Read("VELK_FILES", 4); seed++)
        {
            var file = HostileFile.Create(new Random(seed), out var changes);
            if (Record.Exception(() => Share(file)) is { } fault)
                faults.Add($"File {seed}: {fault}\n{changes}\n");
        }
        Assert.True(faults.Count == 0, $"{faults.Count} files: {string.Join('\n', faults.Take(5))}");
    }

    [Theory]
    [InlineData(long.MaxValue, """{"Computer":"a","Texts":{}}""")]
    [InlineData(-1, """{"Computer":"a","Texts":{}}""")]
    [InlineData(5, "null")]
    [InlineData(5, "[]")]
    [InlineData(5, """{"Computer":null,"Texts":{}}""")]
    [InlineData(5, """{"Computer":"a","Texts":{"QZL.TervinID":null}}""")]
    public void A_file_that_no_program_writes_is_left_out_and_named_in_the_log(long number, string content)
    {
        var log = Share(HostileFile.Write(number, content));
        Assert.Contains("hostile.journey", log);
    }

    /// <summary>One computer goes on with a file, and a third with what the second made of it.</summary>
    string Share(byte[] file)
    {
        foreach (var folder in Directory.GetDirectories(_home))
            Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(Shared);
        File.WriteAllBytes(Path.Combine(Shared, "Velk-hostile.journey"), file);
        var log = Play("second", static () => PersistentData.Set(Mark, "second", MarkDomain));
        return log + Play("third", static () => Assert.Equal("second", PersistentData.Get(Mark, "", MarkDomain)));
    }

    string Play(string computer, Action play)
    {
        using var program = new HeadlessProgram(Composition.Create(cloudFolder: Shared), new AppOptions { DataFolder = Path.Combine(_home, computer) });
        RunTo("Menu", "Game");
        play();
        Scenes.Find<Viewer>()!.Resolve<SceneLoader>().Load(Scene.Game, skipTransition: true);
        program.Host.Run(1);
        RunTo("Game");
        program.Host.Close();
        var faults = string.Join('\n', program.Lines.Where(static line => line.Kind == LogKind.Exception));
        Assert.True(faults == "", faults);
        return program.Log;

        void RunTo(params string[] scenes)
        {
            for (var i = 0; i < 10_000 && !scenes.Contains(Scenes.Active.Name); i++)
            {
                var isWaiting = UserIdentification.IsRequesting() || UserDataSynchronizer.IsRequesting();
                program.Host.Frames(isWaiting ? 1 : 5);
                if (isWaiting)
                    Thread.Sleep(1);
            }
            Assert.True(scenes.Contains(Scenes.Active.Name), program.Log);
        }
    }
}
