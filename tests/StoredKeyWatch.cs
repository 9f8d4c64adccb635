using System.Linq;
using System.Runtime.CompilerServices;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests;

/// <summary>
/// Fails each test whose program stores something under a name that is not in the list of all names; or under one of which nobody has
/// said whether it goes with the player to another computer: either progress would be lost on the way, or a gift would be there twice.
/// </summary>
static class StoredKeyWatch
{
    [ModuleInitializer]
    internal static void Begin() => HeadlessProgram.Ending += static () =>
    {
        string[] stored = [.. Preferences.Keys.Concat(PersistentData.GetEntries()).Order()];
        var undecided = stored.Except(BaseUserDataSynchronizer.GetQuasselPlayerPrefConfigs().Keys)
            .Where(static key => !GameKeys.All.Any(keys => keys.Decide(key)))
            .ToList();
        Assert.True(undecided.Count == 0, $"Does it travel or stay? Its feature says so in StoredKeys: {string.Join(", ", undecided)}");
        StoredKeyList.Check(stored);
    };
}
