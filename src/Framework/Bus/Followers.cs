using System;
using System.Collections.Generic;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The listeners of one payload type, in the order in which they are called.</summary>
sealed class Followers
{
    /// <summary>Keeps the keys of two invocation orders apart; larger than any number of listeners.</summary>
    const long GapFactor = (1L << 31) + 1;

    readonly Map<long, Delegate> _listeners = new();
    KeyValuePair<long, Delegate>[]? _inOrder;

    /// <summary>A picture of this moment: a delivery goes on with it while listeners come and go.</summary>
    public KeyValuePair<long, Delegate>[] InOrder => _inOrder ??= Sort();

    public void Add(Delegate listener, int invocationOrder)
    {
        var key = invocationOrder * GapFactor;
        while (_listeners.ContainsKey(key))
            key++;
        _listeners.Add(key, listener);
        _inOrder = null;
    }

    public void Remove(Delegate listener)
    {
        if (_listeners.Remove(listener))
            _inOrder = null;
    }

    public void Clear()
    {
        _listeners.Clear();
        _inOrder = null;
    }

    KeyValuePair<long, Delegate>[] Sort()
    {
        var sorted = new List<KeyValuePair<long, Delegate>>(_listeners.Count);
        foreach (var listener in _listeners)
            sorted.Add(listener);
        sorted.Sort(static (a, b) => a.Key.CompareTo(b.Key));
        return [.. sorted];
    }
}
