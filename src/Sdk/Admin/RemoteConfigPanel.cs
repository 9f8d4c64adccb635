using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Remote values that an administrator has replaced on this device.</summary>
static class RemoteConfigPanel
{
    /// <summary>The replaced values by key; they win over every other source.</summary>
    public static readonly Dictionary<string, string> ModifiedParametersDict = [];

    static RemoteConfigPanel() => App.Ended += ModifiedParametersDict.Clear;

    /// <summary>Takes over what was replaced in earlier runs, unless the value has become the same by itself.</summary>
    public static void ParseCustomRemoteConfigParams()
    {
        foreach (var (key, value) in KeyValueText.Read(SuperUser.GetModifiedRemoteConfigString()))
        {
            ModifiedParametersDict.Remove(key);
            if (RemoteConfigManager.GetStringValue(key, null) != value)
                ModifiedParametersDict[key] = value;
        }
    }
}
