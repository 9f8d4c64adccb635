using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Remote values that an administrator has replaced on this device.</summary>
static class RemoteConfigPanel
{
    /// <summary>The replaced values by key; they win over every other source.</summary>
    public static readonly Dictionary<string, string> ModifiedParametersDict = [];

    static RemoteConfigPanel() => App.Ended += ModifiedParametersDict.Clear;
}
