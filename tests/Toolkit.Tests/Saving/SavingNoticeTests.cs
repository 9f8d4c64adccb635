/*
 * Checks that a failing save leads to a single question to the player, with a real folder on disk
 * that cannot be used for saving.
 */
using System;
using System.IO;
using System.Threading;
using Tervin.Engine;
using Tervin.Quassel;
using Tervin.Quassel.Core;
using Tervin.Trellan.Saving;
using Xunit;

namespace Velk.Tests.Toolkit.Saving;

public sealed class SavingNoticeTests
{
    [Fact]
    public void The_player_is_told_once_that_the_disk_refuses()
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        // A file in the place of the store's folder: nothing can be saved there, whoever runs the test.
        File.WriteAllText(Path.Combine(folder, "QZL.Preferences"), "");
        var program = new AppDefinition();
        Sdk.AddTo(program);
        // Must be registered before the host is built, because the host runs these steps on its
        // way to the first scene.
        program.BeforeFirstScene.Add(SavingNotice.Init);
        using (var host = new HeadlessHost(program, new AppOptions { DataFolder = folder }))
        {
            PersistentData.Set("coins", 5);
            // A second store fails as well, and both failures together may ask only one question.
            PersistentData.Set("coins", 5, "Wheel");
            // Waits by the clock and not by a fixed number of frames, since it is not known in
            // which frame the failure arrives. Twenty seconds are the limit.
            Assert.True(SpinWait.SpinUntil(() =>
            {
                host.Frames();
                return host.Services.Questions.Count > 0;
            }, TimeSpan.FromSeconds(20)));
            // Closing comes before the count, so a further question raised on the way out would be
            // caught too.
            host.Close();

            Assert.Single(host.Services.Questions);
        }
        Directory.Delete(folder, recursive: true);
    }
}
