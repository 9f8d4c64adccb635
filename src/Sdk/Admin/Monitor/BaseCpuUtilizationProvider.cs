using System;

namespace Tervin.Quassel.Tools;

/// <summary>Measures how busy the program keeps the processor.</summary>
abstract class BaseCpuUtilizationProvider : IDisposable
{
    /// <summary>Forgets the previous sample.</summary>
    public abstract void Reset();

    /// <summary>Takes a sample and tells the load since the previous one, in percent of all cores.</summary>
    public abstract bool TryGetCpuUtilization(out float cpuPercent);

    public virtual void Dispose()
    {
    }
}
