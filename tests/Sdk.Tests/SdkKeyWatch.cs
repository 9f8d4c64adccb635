using System;
using System.Linq;
using System.Runtime.CompilerServices;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Velk.Tests.Sdk;

/// <summary>Much of what the SDK stores comes about only in its own tests. What these store themselves has other names than its own.</summary>
static class SdkKeyWatch
{
    [ModuleInitializer]
    internal static void Begin() => HeadlessProgram.Ending += static () =>
        StoredKeyList.Check(Preferences.Keys.Concat(PersistentData.GetEntries()).Where(static key => key.StartsWith("QZL", StringComparison.OrdinalIgnoreCase)));
}
