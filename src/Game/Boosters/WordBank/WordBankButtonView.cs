using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Boosters.WordBank;

/// <summary>The bank in the corner of a level; the ring around it fills.</summary>
public sealed class WordBankButtonView : Component
{
    public Button Button { get; internal set; } = null!;

    public Ring Progress { get; internal set; } = null!;

    public sealed class Pool : ObjectPool<WordBankButtonView>;
}
