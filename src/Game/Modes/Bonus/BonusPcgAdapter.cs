using System.Collections.Generic;
using Tervin.Palvo.Tools;

namespace Velk.Modes.Bonus;

/// <summary>The one stream of numbers from which a whole bonus board grows. Every draw counts.</summary>
public sealed class BonusPcgAdapter(int seed)
{
    readonly PCGRandom _random = new(seed);

    /// <summary>A number below <paramref name="n"/>; where there is no choice, nothing is drawn.</summary>
    public int Index(int n) => n < 2 ? 0 : _random.NextInt(0, n);

    public void Shuffle<T>(IList<T> list) => _random.Shuffle(list);
}
