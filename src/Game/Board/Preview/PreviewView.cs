using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Trellan.Look;

namespace Velk.Board.Preview;

/// <summary>The letters under the finger, above the board.</summary>
public sealed class PreviewView : Component
{
    public WordPill Pill { get; internal set; } = null!;

    public sealed class Factory : ObjectFactory<PreviewView>;
}
