/*
 * Gives the magnet's button a type and pool of its own.
 */
using Tervin.Palvo.Pool;

namespace Velk.Boosters;

public sealed class MagnetView : BoosterButtonView
{
    public sealed class Pool : ObjectPool<MagnetView>;
}
