/*
 * Checks the text of a link scheme's menu entry and the files that registering it leaves behind.
 * The first test builds the entry for several program paths and looks only at its Exec line. The
 * second registers and unregisters on disk, with XDG_DATA_HOME pointing to a temporary folder
 * until its finally block puts everything back.
 */
using System;
using System.IO;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class LinkSchemeTests
{
    /// <summary>Quoted only where it must be: some desktops take the quotes for a part of the name.</summary>
    [Theory]
    [InlineData("/opt/velk/Velk", "/opt/velk/Velk")]
    [InlineData("/home/a b/Velk", "\"/home/a b/Velk\"")]
    [InlineData("/home/100%/Velk", "/home/100%%/Velk")]
    [InlineData("/home/$x/Velk", """
        "/home/\\$x/Velk"
        """)]
    public void Links_lead_to_the_program_wherever_it_lies(string program, string written) =>
        Assert.Contains($"\nExec={written} %u\n", new LinkScheme("velk", "Velk").Entry([program]));

    [Fact]
    public void The_menu_entry_brings_an_icon_of_its_name_and_both_go_together()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Elsewhere there is no menu entry.");
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        var source = Path.Combine(ContentFolder.Find(), ProgramIcon.PathOf(48));
        // The variable holds for the whole process, so the old value is kept for the finally
        // block; setting null there removes it again.
        var home = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", folder);
        try
        {
            // As packages install it. What is registered must be replaceable by the next version's.
            File.SetAttributes(source, FileAttributes.ReadOnly);
            var links = new LinkScheme("velk", "Velk");
            Assert.True(links.Register());
            var icon = Path.Combine(folder, "icons", "hicolor", "48x48", "apps", "velk.png");
            // The source is read-only by now, so an icon that had taken over its attributes would
            // fail here.
            Assert.False(File.GetAttributes(icon).HasFlag(FileAttributes.ReadOnly));
            Assert.Contains("\nIcon=velk\n", File.ReadAllText(Path.Combine(folder, "applications", "velk.desktop")));
            Assert.True(File.Exists(icon));

            links.Unregister();
            // The pattern matches both velk.desktop and velk.png, at whatever depth they lie.
            Assert.Empty(Directory.EnumerateFiles(folder, "velk.*", SearchOption.AllDirectories));
        }
        finally
        {
            // The attribute was set on the content file itself, so it has to go even if an
            // assertion fails.
            File.SetAttributes(source, FileAttributes.Normal);
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", home);
            Directory.Delete(folder, recursive: true);
        }
    }
}
