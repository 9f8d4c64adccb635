using System;
using System.Runtime.InteropServices;
using System.Threading;

namespace Tervin.Engine;

/// <summary>
/// Every size of the window has pictures of its own. What those of earlier sizes took, the C library of Linux keeps for
/// itself until it is asked to give it back.
/// </summary>
static partial class FreedMemory
{
    static readonly TimeSpan Rest = TimeSpan.FromSeconds(2);
    static readonly Timer Asking = new(static _ => Return());

    /// <summary>Asks for it when the size has not changed for a while.</summary>
    public static void ReturnSoon()
    {
        if (OperatingSystem.IsLinux())
            Asking.Change(Rest, Timeout.InfiniteTimeSpan);
    }

    static void Return()
    {
        try
        {
            _ = Trim(0);
        }
        catch (TypeLoadException)
        {
            // Another C library, which keeps nothing.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
