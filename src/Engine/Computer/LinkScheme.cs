using System;
using System.ComponentModel;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Runtime.Versioning;
using Microsoft.Win32;

namespace Tervin.Engine;

/// <summary>Lets the user's system open this program for its own kind of links, such as velk://. Only who asks for it gets that.</summary>
/// <param name="scheme">What such links begin with.</param>
/// <param name="name">The program's name in the system's lists.</param>
public sealed class LinkScheme(string scheme, string name)
{
    // The menu entry also lets the desktop show the program's name and icon beside its notices.
    string MenuEntry => Path.Combine(Menu, scheme + ".desktop");

    string RegistryKey => @"Software\Classes\" + scheme;

    static string Menu => Path.Combine(Shared, "applications");

    /// <summary>The icons that fit every theme.</summary>
    static string Icons => Path.Combine(Shared, "icons", "hicolor");

    static string Shared => Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>False where links cannot lead to a program that was only copied.</summary>
    public bool Register()
    {
        if (OperatingSystem.IsWindows())
        {
            WriteRegistry();
            return true;
        }
        if (!OperatingSystem.IsLinux())
            return false;
        Directory.CreateDirectory(Menu);
        File.WriteAllText(MenuEntry, Entry(OwnProgram.Command));
        foreach (var size in ProgramIcon.Sizes)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(IconOf(size))!);
            // Not as a copy of the file: a package may have installed it read only, and so it could not be replaced.
            File.Delete(IconOf(size));
            File.WriteAllBytes(IconOf(size), File.ReadAllBytes(Path.Combine(ContentFolder.Find(), ProgramIcon.PathOf(size))));
        }
        // Desktops look there for new icons only when this has changed.
        Directory.SetLastWriteTimeUtc(Icons, DateTime.UtcNow);
        TellDesktop();
        return true;
    }

    /// <summary>Takes back what <see cref="Register"/> has left.</summary>
    public void Unregister()
    {
        if (OperatingSystem.IsWindows())
            Registry.CurrentUser.DeleteSubKeyTree(RegistryKey, throwOnMissingSubKey: false);
        else if (OperatingSystem.IsLinux() && File.Exists(MenuEntry))
        {
            File.Delete(MenuEntry);
            foreach (var icon in ProgramIcon.Sizes.Select(IconOf).Where(File.Exists))
                File.Delete(icon);
            TellDesktop();
        }
    }

    // Only who says that it expects a notice of its start gets the right to come to the front from GNOME.
    public string Entry(string[] command) =>
        $"[Desktop Entry]\nType=Application\nName={name}\nIcon={scheme}\nExec={string.Join(' ', command.Select(Quote))} %u\nTerminal=false\nCategories=Game;LogicGame;\n"
        + $"MimeType=x-scheme-handler/{scheme};\nStartupNotify=true\nStartupWMClass={scheme}\n";

    string IconOf(int size) => Path.Combine(Icons, $"{size}x{size}", "apps", scheme + ".png");

    // Some desktops start a quoted program as if the quotes belonged to its name, so only what needs them has some.
    static string Quote(string part)
    {
        part = part.Replace("%", "%%");
        if (part.All(static letter => char.IsAsciiLetterOrDigit(letter) || "/.-_+%".Contains(letter)))
            return part;
        foreach (var letter in "\\\"`$")
            part = part.Replace(letter.ToString(), "\\" + letter);
        // The whole line is read once more before that.
        return $"\"{part.Replace("\\", "\\\\")}\"";
    }

    // Without it, some desktops learn of the entry only at the next login.
    static void TellDesktop()
    {
        try
        {
            using var update = Process.Start(new ProcessStartInfo("update-desktop-database", [Menu]) { RedirectStandardError = true });
            update?.WaitForExit();
        }
        catch (Win32Exception)
        {
        }
    }

    [SupportedOSPlatform("windows")]
    void WriteRegistry()
    {
        using var key = Registry.CurrentUser.CreateSubKey(RegistryKey);
        key.SetValue("", "URL:" + name);
        key.SetValue("URL Protocol", "");
        using var command = key.CreateSubKey(@"shell\open\command");
        command.SetValue("", string.Concat(OwnProgram.Command.Select(static part => $"\"{part}\" ")) + "\"%1\"");
    }
}
