/*
 * Gives the hint's button a type and pool of its own.
 */
using Tervin.Palvo.Pool;

namespace Velk.Boosters;

public sealed class HintView : BoosterButtonView
{
    public sealed class Pool : ObjectPool<HintView>;
}
