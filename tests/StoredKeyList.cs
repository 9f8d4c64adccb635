using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests;

/// <summary>The list of all names under which something is stored. Whoever renames one takes away what players have there.</summary>
static class StoredKeyList
{
    const string List = "stored-keys.txt";

    static readonly Lazy<string[]> All =
        new(static () => [.. File.ReadLines(Path.Combine(AppContext.BaseDirectory, List)).Where(static line => line != "" && line[0] != '#')]);

    public static IReadOnlyList<string> Names => All.Value;

    public static void Check(IEnumerable<string> stored)
    {
        var unknown = stored.Where(static key => !Names.Any(name => EntryKey.Fits(name, key))).ToList();
        Assert.True(unknown.Count == 0,
            $"Nothing was ever stored as {string.Join(", ", unknown)}. If it is new, add it to tests/{List}. "
            + "If it had another name until now, what players have under that one is lost unless it is read, too.");
    }
}
