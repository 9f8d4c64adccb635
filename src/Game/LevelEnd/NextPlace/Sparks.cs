using Tervin.Engine;

namespace Velk.LevelEnd;

/// <summary>Throws a handful from each of its corners whenever it is shown.</summary>
public sealed class Sparks : Component
{
    const int Handful = 6;

    protected override void OnEnabled()
    {
        foreach (var corner in Object.AllInChildren<Particles>())
            corner.Burst(Handful);
    }
}
