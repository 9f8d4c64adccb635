/*
 * Checks a map that can be read and changed from its keys and from its values. It holds two tables
 * that must agree, so the tests look at both sides after each change, above all after a pair was
 * refused.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.Tools;
using Xunit;

namespace Velk.Tests.Framework.Tools;

public sealed class MapTests
{
    readonly Map<int, string> _map = new() { { 1, "a" }, { 2, "b" } };

    [Fact]
    public void A_pair_is_found_and_removed_from_either_side()
    {
        Assert.Equal("a", _map[1]);
        Assert.Equal(2, _map["b"]);

        Assert.True(_map.Remove("a"));
        Assert.True(_map.Remove(2));
        Assert.False(_map.Remove(2));
        Assert.False(_map.ContainsKey(1) || _map.ContainsValue("b"));
    }

    /// <summary>
    /// The cases are a value already taken, a key already taken, and a null value under a free key.
    /// In the first and last the key alone would be accepted.
    /// </summary>
    [Theory]
    [InlineData(3, "a")]
    [InlineData(1, "c")]
    [InlineData(3, null)]
    public void A_refused_pair_leaves_no_trace_in_either_table(int key, string? value)
    {
        Assert.ThrowsAny<ArgumentException>(() => _map.Add(key, value!));

        Assert.Equal(2, _map.Count);
        Assert.Equal(2, _map.Values.Count);
        Assert.Equal(1, _map["a"]);
        Assert.False(_map.ContainsKey(3) || _map.ContainsValue("c"));
    }

    /// <summary>
    /// The list constructor copies through ICollection when its source offers that, and otherwise
    /// enumerates.
    /// </summary>
    [Fact]
    public void A_list_made_from_a_map_holds_its_pairs() =>
        Assert.Equal([new(1, "a"), new(2, "b")], new List<KeyValuePair<int, string>>(_map));
}
