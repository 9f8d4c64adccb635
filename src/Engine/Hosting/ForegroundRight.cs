using System;
using System.Runtime.InteropServices;

namespace Tervin.Engine;

/// <summary>Many desktops let only the program that the player just started come to the front. It can let another one do so.</summary>
static partial class ForegroundRight
{
    const int Anybody = -1;

    /// <summary>Returns what the other one has to show for it; empty where nothing is asked for.</summary>
    public static string PassOn()
    {
        if (OperatingSystem.IsWindows())
            AllowSetForegroundWindow(Anybody);
        return Environment.GetEnvironmentVariable("XDG_ACTIVATION_TOKEN") ?? "";
    }

    [LibraryImport("user32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllowSetForegroundWindow(int process);
}
