using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Says that something is on its way: an arc that grows round to a full ring and shrinks again.</summary>
public sealed class LoadingIndicator : Component
{
    /// <summary>Rounds a second.</summary>
    public float FillSpeed { get; set; } = 1;

    float _fill;
    bool _isShrinking;

    protected override void OnUpdate()
    {
        _fill += Clock.RealDelta * FillSpeed;
        while (_fill > 1)
        {
            _fill--;
            _isShrinking = !_isShrinking;
        }
        // It leaves in the direction in which it came: the tail follows the tip.
        Get<Ring>()!.Value = _isShrinking ? 1 - _fill : _fill;
        Transform.Angles = new(0, 0, _isShrinking ? -360 * _fill : 0);
    }
}
