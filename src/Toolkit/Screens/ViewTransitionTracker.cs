using Tervin.Engine;

namespace Tervin.Trellan.General;

/// <summary>Remembers when a view last moved, so that nothing is saved on its smoothness.</summary>
public sealed class ViewTransitionTracker
{
    public float LastActiveUnscaledTime { get; set; } = float.NegativeInfinity;

    public void Poke() => LastActiveUnscaledTime = (float)Clock.RealTime;
}
