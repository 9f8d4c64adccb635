using System.Diagnostics;

namespace Tervin.Platform.Android;

/// <summary>How long the processor has worked for this program.</summary>
sealed class ProcessorTime
{
    /// <summary>In milliseconds, over all cores.</summary>
    public static long GetElapsedCpuTime()
    {
        using var process = Process.GetCurrentProcess();
        return (long)process.TotalProcessorTime.TotalMilliseconds;
    }
}
