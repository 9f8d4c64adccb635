using System;
using System.Collections.Generic;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Something that its followers do one after the other: each holds the turn until it calls <see cref="End"/>.</summary>
public abstract class Stream : IStream
{
    public StreamState State { get; internal set; }

    /// <summary>Whether followers stay for the next play; otherwise they must follow again.</summary>
    public virtual bool IsMultipleUse => false;

    internal Action? EndAction { get; set; }

    /// <summary>The keys of the followers that have had their turn in this play.</summary>
    internal HashSet<long> StreamedPositions { get; } = [];

    /// <summary>Passes the turn on.</summary>
    public virtual void End() => EndAction?.Invoke();
}
