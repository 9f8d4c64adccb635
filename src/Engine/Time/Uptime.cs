using System;
using System.Runtime.InteropServices;

namespace Tervin.Engine;

/// <summary>A counter of seconds that runs on while the computer sleeps, and that nobody can set.</summary>
static partial class Uptime
{
    const int LinuxBootTime = 7;
    const int AppleMonotonic = 6;

    public static double Seconds
    {
        get
        {
            // Elsewhere the ordinary counter already runs on.
            if (OperatingSystem.IsWindows() || GetTime(OperatingSystem.IsLinux() ? LinuxBootTime : AppleMonotonic, out var time) != 0)
                return Environment.TickCount64 / 1000.0;
            return time.Seconds + time.Nanoseconds / 1e9;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);

    [StructLayout(LayoutKind.Sequential)]
    struct TimeSpec
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
