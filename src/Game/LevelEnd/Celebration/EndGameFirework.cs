using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.Pool;

namespace Velk.LevelEnd;

/// <summary>A few blossoms that open over the place, one after the other.</summary>
public sealed class EndGameFirework : Component
{
    readonly List<Blossom> _blossoms = [];
    Sequence? _show;

    /// <summary>Adds a ring of rays that opens so many seconds after the start.</summary>
    public void Add(Particles rays, int count, double delay) => _blossoms.Add(new Blossom(rays, count, delay));

    public void Play()
    {
        _show?.Kill();
        _show = Tweens.Sequence();
        _show.TiedTo(Object, WhenDisabled.Kill);
        foreach (var blossom in _blossoms)
            _show.Call(blossom.Delay, () => blossom.Rays.Burst(blossom.Count));
    }

    protected override void OnDisabled() => _blossoms.ForEach(static blossom => blossom.Rays.Clear());

    public sealed class Pool : ObjectPool<EndGameFirework>;

    sealed record Blossom(Particles Rays, int Count, double Delay);
}
