using System.IO;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class PreferencesTests
{
    [Fact]
    public void Values_of_every_kind_come_back_and_reach_the_disk_within_a_second()
    {
        using var program = new HeadlessProgram();
        Preferences.Set("text", "one\ttab, a \\ and\na line");
        Preferences.Set("int", int.MinValue);
        Preferences.Set("float", 0.1f);
        program.Host.Run(1.1);
        Assert.True(File.Exists(Path.Combine(program.Folder, "preferences")));

        program.Restart();

        Assert.Equal("one\ttab, a \\ and\na line", Preferences.GetText("text"));
        Assert.Equal(int.MinValue, Preferences.GetInt("int"));
        Assert.Equal(0.1f, Preferences.GetFloat("float"));
        Assert.Equal(7, Preferences.GetInt("text", 7));
    }

    [Fact]
    public void A_damaged_file_costs_only_its_damaged_lines_and_a_draft_left_by_a_kill_costs_nothing()
    {
        using var program = new HeadlessProgram();
        Preferences.Set("kept", 5);
        Preferences.Set("lost", 6);
        var file = Path.Combine(program.Folder, "preferences");

        program.Restart(() =>
        {
            File.WriteAllText(file, File.ReadAllText(file).Replace("i\tlost\t6", "i\tlost\t\0\0"));
            File.WriteAllText(file + ".tmp", "i\tke");
        });

        Assert.Equal(5, Preferences.GetInt("kept"));
        Assert.False(Preferences.Has("lost"));
        Assert.True(File.Exists(file + ".corrupted"));
        Assert.Contains("1 damaged lines", program.Log);
    }

    [Fact]
    public void A_save_that_fails_stays_owed_and_is_tried_again()
    {
        using var program = new HeadlessProgram();
        var blocker = Path.Combine(program.Folder, "preferences.tmp");
        Directory.CreateDirectory(blocker);
        Preferences.Set("key", 1);
        program.Host.Run(3);
        Assert.True(Preferences.IsFailing);

        Directory.Delete(blocker);
        program.Host.Run(1.1);
        Assert.False(Preferences.IsFailing);
        program.Restart();
        Assert.Equal(1, Preferences.GetInt("key"));
    }
}
