/*
 * Checks how a program closes, refuses a second copy of itself, opens links and copes with a data
 * folder that cannot be made. The tests drive a HeadlessProgram, whose Host can be closed,
 * disposed and started again by Restart over the same folder. Results are read from its log, its
 * folder or its recorded services. Where a test needs a host of its own, the running one is
 * disposed first.
 */
using System;
using System.IO;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class ClosingTests
{
    [Fact]
    public void A_closing_program_turns_until_nothing_is_owed_but_not_for_ever()
    {
        using var program = new HeadlessProgram();
        var frames = 0;
        // The count rises before it is compared, so calls 1 to 29 ask for more time and call 30
        // answers false, which leaves frames at exactly 30.
        App.Closing += () => App.HoldClosingWhile(() => ++frames < 30);
        program.Host.Close();
        Assert.Equal(30, frames);

        program.Restart();
        // This hold is never released, so Close returns only because the engine itself stops
        // waiting, and the log tells of it.
        App.HoldClosingWhile(static () => true);
        program.Host.Close();
        Assert.Contains("could not be saved in time", program.Log);
    }

    [Fact]
    public void A_program_that_hung_while_it_was_asked_to_close_still_has_its_time()
    {
        using var program = new HeadlessProgram();
        App.HoldClosingWhile(static () => true);
        App.Quit();
        // One single long frame stands for the hang; if it used up the time allowed for closing,
        // the host would be over after the next frame.
        program.Host.Frame(60);
        program.Host.Frames();
        Assert.False(program.Host.IsOver);
    }

    [Fact]
    public void A_second_copy_does_not_start_on_the_same_data()
    {
        using var program = new HeadlessProgram();
        var running = Path.Combine(program.Folder, ".running");
        // The first host must let go of the file before the test can open it without sharing.
        // FileMode.Open also requires that the file is still there after the host is gone.
        program.Host.Dispose();
        using (new FileStream(running, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Throws<InvalidOperationException>(() => new HeadlessHost(new AppDefinition(), new AppOptions { DataFolder = program.Folder }));
        program.Restart();
    }

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("mailto:hello@example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("", false)]
    public void Only_pages_and_mail_addresses_are_opened(string url, bool opens)
    {
        using var program = new HeadlessProgram();
        Assert.Equal(opens, Computer.OpenUrl(url));
        Assert.Equal(opens ? 1 : 0, program.Host.Services.OpenedUrls.Count);
    }

    [Fact]
    public void A_data_folder_that_cannot_be_made_is_told_and_play_goes_on()
    {
        using var program = new HeadlessProgram();
        // A plain file takes the place of the parent folder, so no folder can be made below it.
        var file = Path.Combine(program.Folder, "file");
        File.WriteAllText(file, "");
        program.Host.Dispose();
        using var host = new HeadlessHost(new AppDefinition(), new AppOptions { DataFolder = Path.Combine(file, "below") });
        Preferences.Set("key", 1);
        host.Run(2);
        Assert.False(DataFolder.IsWritable);
        Assert.Contains("progress will not be kept", program.Log);
    }
}
