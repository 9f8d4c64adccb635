/*
 * Holds averaged frame costs; the sampler leaves GpuFrameMs at 0, which is shown as unavailable.
 */
namespace Tervin.Quassel.Tools;

/// <summary>What the latest frames cost.</summary>
struct DevelopmentMonitoringFrameTelemetrySnapshot
{
    public float TargetFrameRate;
    public float FrameBudgetMs;
    public float CpuFrameMs;
    public float GpuFrameMs;
    public bool HasDrawCalls;
    public long DrawCalls;
}
