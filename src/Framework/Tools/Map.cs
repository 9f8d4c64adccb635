using System.Collections;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;

namespace Tervin.Palvo.Tools;

/// <summary>A table that is read both ways: from key to value and from value back to key.</summary>
public class Map<TKey, TValue> : IDictionary<TKey, TValue>, IReadOnlyDictionary<TKey, TValue>
    where TKey : notnull
    where TValue : notnull
{
    readonly Dictionary<TKey, TValue> _forward = [];
    readonly Dictionary<TValue, TKey> _reverse = [];

    /// <summary>Writing changes this direction only.</summary>
    public TValue this[TKey key]
    {
        get => _forward[key];
        set => _forward[key] = value;
    }

    /// <summary>Writing changes this direction only.</summary>
    public TKey this[TValue known]
    {
        get => _reverse[known];
        set => _reverse[known] = value;
    }

    public ICollection<TKey> Keys => _forward.Keys;

    public ICollection<TValue> Values => _reverse.Keys;

    public int Count => _forward.Count;

    public bool IsReadOnly => false;

    public bool IsSynchronized => false;

    public bool IsFixedSize => false;

    IEnumerable<TKey> IReadOnlyDictionary<TKey, TValue>.Keys => Keys;

    IEnumerable<TValue> IReadOnlyDictionary<TKey, TValue>.Values => Values;

    public void Add(TKey key, TValue value)
    {
        // A refused pair must not stay in one of the tables: the second can only refuse what the first was not given.
        if (!_forward.ContainsKey(key))
            _reverse.Add(value, key);
        _forward.Add(key, value);
    }

    public void Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _forward.TryGetValue(key, out value);

    public bool TryGetKey(TValue value, [MaybeNullWhen(false)] out TKey key) => _reverse.TryGetValue(value, out key);

    public bool ContainsKey(TKey key) => _forward.ContainsKey(key);

    public bool ContainsValue(TValue value) => _reverse.ContainsKey(value);

    /// <summary>Whether the key is there; the value is not compared.</summary>
    public bool Contains(KeyValuePair<TKey, TValue> item) => ContainsKey(item.Key);

    public bool Remove(TKey key)
    {
        if (!_forward.Remove(key, out var value))
            return false;
        _reverse.Remove(value);
        return true;
    }

    public bool Remove(TValue value)
    {
        if (!_reverse.Remove(value, out var key))
            return false;
        _forward.Remove(key);
        return true;
    }

    /// <summary>Removes the pair with this key; the value is not compared.</summary>
    public bool Remove(KeyValuePair<TKey, TValue> item) => Remove(item.Key);

    public void Clear()
    {
        _forward.Clear();
        _reverse.Clear();
    }

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) =>
        ((ICollection<KeyValuePair<TKey, TValue>>)_forward).CopyTo(array, arrayIndex);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => _forward.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
