using System;

namespace Tervin.Palvo.Inventory;

/// <summary>A countable item that can be used freely while its timed partner runs.</summary>
public interface IDurablePaired
{
    /// <summary>The partner's kind, a <see cref="DurableItem"/>.</summary>
    Type durableItemPair { get; }
}
