using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Example;

/// <summary>What happens between two rounds, one thing after the other.</summary>
public sealed class RoundOverStream : Stream
{
    public override bool IsMultipleUse => true;
}
