using System;
using System.IO;
using System.Threading;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Statistics;
using Velk.Desktop;
using Velk.EveryComputer;
using Xunit;

namespace Velk.Tests.Live;

public sealed class EveryComputerTests : IDisposable
{
    readonly string _home = Directory.CreateTempSubdirectory("velk").FullName;

    public void Dispose() => Directory.Delete(_home, recursive: true);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_was_left_open_follows_the_journey_when_the_player_comes_back(bool isFolderThereFromTheStart)
    {
        using (var other = Open("other"))
            other.Host.Close();
        using var left = Open("left", isFolderThereFromTheStart);
        Return(left);
        Assert.Null(FollowButton.Find());

        foreach (var file in Directory.GetFiles(FolderOf("other")))
            File.Copy(file, Path.Combine(FolderOf("left"), Path.GetFileName(file)));
        Return(left);
        left.Host.Tap(FollowButton.Find()!);
        left.Host.Close();
        Assert.True(App.StartsAnew);
    }

    [Fact]
    public void What_can_no_longer_be_saved_is_told_before_another_level_but_not_over_a_level_s_reward()
    {
        using (var other = Open("other"))
            other.Host.Close();
        using var left = Open("left");
        foreach (var file in Directory.GetFiles(FolderOf("other")))
            File.Copy(file, Path.Combine(FolderOf("left"), Path.GetFileName(file)));
        var viewer = Scenes.Find<Viewer>()!;
        viewer.Resolve<ProgressAdvanceService>().AdvanceCurrentLevel();
        LetSave(left);
        Assert.True(UserDataSynchronizer.IsOvertaken);
        Assert.Null(FollowButton.Find());

        viewer.Resolve<SceneLoader>().Load(Tervin.Trellan.General.Scene.Game, skipTransition: true);
        LetSave(left);
        Assert.NotNull(FollowButton.Find());
    }

    [Fact]
    public void Whoever_played_before_deeds_were_counted_loses_nothing_to_a_new_computer()
    {
        using (var other = Open("other"))
            other.Host.Close();
        using var old = new HeadlessProgram(Composition.Create());
        PersistentData.Set("word", 5, StatsService.LifetimeDomain);
        Preferences.Delete(DeedCounter.Key);
        CloudFolder.Path = FolderOf("other");
        old.Restart();
        LetSave(old);
        Assert.Equal(5, PersistentData.Get("word", 0, StatsService.LifetimeDomain));
    }

    static void Return(HeadlessProgram program)
    {
        program.Host.Focus(false);
        program.Host.Frames(2);
        program.Host.Focus(true);
        for (var i = 0; i < 200 && FollowButton.Find() == null; i++)
        {
            program.Host.Frames();
            Thread.Sleep(1);
        }
        program.Host.Run(1);
    }

    string FolderOf(string computer) => Directory.CreateDirectory(Path.Combine(_home, computer)).FullName;

    HeadlessProgram Open(string computer, bool hasFolder = true)
    {
        var program = new HeadlessProgram(Composition.Create(cloudFolder: hasFolder ? FolderOf(computer) : Path.Combine(_home, computer)));
        LetSave(program);
        return program;
    }

    static void LetSave(HeadlessProgram program)
    {
        for (var i = 0; i < 400 && (i < 100 || UserDataSynchronizer.IsSaving); i++)
        {
            program.Host.Frames(2);
            Thread.Sleep(1);
        }
    }
}
