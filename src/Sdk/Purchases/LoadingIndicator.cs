using Tervin.Engine;

namespace Tervin.Quassel.Monetization;

/// <summary>Turns its object clockwise, twelve steps to a round, while something is being waited for.</summary>
public sealed class LoadingIndicator : Component
{
    const float Speed = -480;
    const int Step = 30;

    float _angle;

    protected override void OnUpdate()
    {
        _angle = (_angle + Speed * Clock.RealDelta) % 360;
        var shown = (int)(_angle / Step) * Step;
        if (Transform.Angles.Z != shown)
            Transform.Angles = new(0, 0, shown);
    }
}
