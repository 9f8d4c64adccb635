using System;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests;

/// <summary>
/// Fails each test whose program stores something under a name that is not in the list of all names, for whoever renames one takes away
/// what players have stored; and under one of which nobody has said whether it goes with the player to another computer: either
/// progress would be lost on the way, or a gift would be there twice.
/// </summary>
static class StoredKeyWatch
{
    const string List = "stored-keys.txt";

    static readonly Lazy<string[]> Names =
        new(static () => [.. File.ReadLines(Path.Combine(AppContext.BaseDirectory, List)).Where(static line => line != "" && line[0] != '#')]);

    [ModuleInitializer]
    internal static void Begin() => HeadlessProgram.Ending += static () =>
    {
        string[] stored = [.. Preferences.Keys.Concat(PersistentData.GetEntries()).Order()];
        var undecided = stored.Except(BaseUserDataSynchronizer.GetQuasselPlayerPrefConfigs().Keys)
            .Where(static key => !GameKeys.All.Any(keys => keys.Decide(key)))
            .ToList();
        Assert.True(undecided.Count == 0, $"Does it travel or stay? Its feature says so in StoredKeys: {string.Join(", ", undecided)}");

        var unknown = stored.Where(static key => !Names.Value.Any(name => EntryKey.Fits(name, key))).ToList();
        Assert.True(unknown.Count == 0,
            $"Nothing was ever stored as {string.Join(", ", unknown)}. If it is new, add it to tests/{List}. "
            + "If it had another name until now, what players have under that one is lost unless it is read, too.");
    };
}
