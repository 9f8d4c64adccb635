using System;
using System.Runtime.InteropServices;

namespace Tervin.Engine;

/// <summary>On Windows only the program that the player just started may come to the front. It can let another one do so.</summary>
static partial class ForegroundRight
{
    const int Anybody = -1;

    public static void PassOn()
    {
        if (OperatingSystem.IsWindows())
            AllowSetForegroundWindow(Anybody);
    }

    [LibraryImport("user32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllowSetForegroundWindow(int process);
}
