using System.Collections.Generic;

namespace Tervin.Trellan.Levels;

/// <summary>What each level is: first a sequence of its own, then a block that repeats for ever.</summary>
public sealed class DifficultyTable<T>(IReadOnlyList<T>? uniquePrefix, IReadOnlyList<T>? repeatingTail)
{
    public IReadOnlyList<T> UniquePrefix { get; } = uniquePrefix ?? [];

    public IReadOnlyList<T> RepeatingTail { get; } = repeatingTail ?? [];

    /// <summary>The entry of a level, counted from 1; none beyond the sequence where nothing repeats.</summary>
    public T? At(int level)
    {
        if (level <= UniquePrefix.Count)
            return UniquePrefix[level - 1];
        if (RepeatingTail.Count == 0)
            return default;
        return RepeatingTail[(level - UniquePrefix.Count - 1) % RepeatingTail.Count];
    }
}
