/*
 * Returns false along with 0 percent, so a missing measurement can be told from an idle processor.
 */
namespace Tervin.Quassel.Tools;

/// <summary>Serves where nobody measures the processor.</summary>
sealed class CpuUtilizationProviderPlaceholder : BaseCpuUtilizationProvider
{
    public override void Reset()
    {
    }

    public override bool TryGetCpuUtilization(out float cpuPercent)
    {
        cpuPercent = 0;
        return false;
    }
}
