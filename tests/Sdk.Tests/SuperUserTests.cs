/*
 * Checks how the administrator mode is unlocked, kept and lost over several starts of a program.
 * The starts of one test share _folder, so what one program stored is found by the next. Each
 * program is disposed before the next begins, and Dispose deletes the folder last. The code is put
 * into the remote configuration before the start.
 */
using System;
using System.IO;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class SuperUserTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_device_stays_in_the_mode_until_the_code_changes()
    {
        var calls = 0;
        using (Start("1379"))
        {
            SuperUser.AddAdminActivatedListener(() => calls++);
            Assert.False(SuperUser.IsActive());
            SuperUser.Activate();
            // The second call finds the mode already on, so the listener is not told again and
            // calls stays at 1.
            SuperUser.Activate();
            Assert.True(SuperUser.IsActive());
            Assert.Equal(1, calls);
        }

        using (Start("1379"))
            Assert.Equal((true, LogLevel.Info), (SuperUser.IsActive(), Log.Level));
        using (Start("9731"))
            Assert.Equal((false, LogLevel.Suppress), (SuperUser.IsActive(), Log.Level));
    }

    [Fact]
    public void A_device_that_was_locked_out_keeps_no_override_and_cannot_be_unlocked_again()
    {
        using var run = Start("1379");
        SuperUser.Activate();
        SuperUser.SetForcedMediation("test");
        SuperUser.SetModifiedRemoteConfigString("test");
        SuperUser.Deactivate();

        // After Deactivate, the same code no longer unlocks the device.
        SuperUser.Activate();

        Assert.False(SuperUser.IsActive());
        Assert.Equal((false, ""), (SuperUser.HasForcedMediation(), SuperUser.GetModifiedRemoteConfigString()));
    }

    [Fact]
    public void What_an_administrator_has_replaced_counts_from_the_next_start_on()
    {
        using (Start("1379"))
        {
            SuperUser.Activate();
            // The sign ∫ separates the name from its value. The default asked for below is 0, so a
            // result of 7 can only come from this text.
            SuperUser.SetModifiedRemoteConfigString("rate∫7");
        }

        using var run = Start("1379");
        Assert.Equal(7, RemoteConfigManager.GetIntValue("rate", 0));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("quinch")]
    public void Nobody_is_in_the_mode_who_has_not_unlocked_it(string? code)
    {
        using var run = Start(code);

        Assert.False(SuperUser.IsActive());
    }

    ProgramRun Start(string? code) => new(folder: _folder, beforeStart: () =>
    {
        // With null the entry is not set at all, which differs from an empty code.
        if (code != null)
            RemoteConfigPanel.ModifiedParametersDict["QZL_admin_key"] = code;
    });
}
