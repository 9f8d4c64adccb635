using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Palvo.View;

namespace Velk.Boosters;

/// <summary>The button that turns the board. It is always free.</summary>
public sealed class FlipView : Component
{
    public Button Button { get; internal set; } = null!;

    public sealed class Pool : ObjectPool<FlipView>;
}
