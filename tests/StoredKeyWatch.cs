using System.Linq;
using System.Runtime.CompilerServices;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests;

/// <summary>
/// Fails each test whose program stores a key of which nobody has said whether it goes with the player to another computer: either
/// progress would be lost on the way, or a gift would be there twice.
/// </summary>
static class StoredKeyWatch
{
    [ModuleInitializer]
    internal static void Begin() => HeadlessProgram.Ending += static () =>
    {
        var undecided = Preferences.Keys.Concat(PersistentData.GetEntries())
            .Except(BaseUserDataSynchronizer.GetQuasselPlayerPrefConfigs().Keys)
            .Where(static key => !GameKeys.All.Any(keys => keys.Decide(key)))
            .Order().ToList();
        Assert.True(undecided.Count == 0, $"Does it travel or stay? Its feature says so in StoredKeys: {string.Join(", ", undecided)}");
    };
}
