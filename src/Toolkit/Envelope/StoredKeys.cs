using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Envelope;

/// <summary>
/// Says what becomes of stored keys when the player goes on at another computer. A preference is named by its key, everything else by
/// its domain, "/" and its key; "*" stands for anything.
/// </summary>
public sealed record StoredKeys
{
    /// <summary>What goes along: all of it comes from the computer on which the player did more. Preferences named here are texts.</summary>
    public IReadOnlyList<string> Travelling { get; init; } = [];

    /// <summary>What belongs to one computer, such as a setting or the screen's size.</summary>
    public IReadOnlyList<string> Staying { get; init; } = [];

    /// <summary>What follows a rule of its own, whichever computer the rest comes from.</summary>
    public IReadOnlyList<KeyComparisonInfo> Combined { get; init; } = [];

    /// <summary>Whether this says something about a key.</summary>
    public bool Decide(string entry) =>
        Travelling.Concat(Staying).Concat(Combined.Select(static rule => rule.key))
            .Any(rule => EntryKey.Fits(rule, entry));
}
