using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;

namespace Tervin.Quassel.Tools;

// Remote values that an administrator has replaced on this device.
partial class RemoteConfigPanel
{
    /// <summary>The replaced values by key; they win over every other source.</summary>
    internal static readonly OrderedDictionary<string, string> ModifiedParametersDict = [];

    static RemoteConfigPanel() => App.Ended += static () =>
    {
        ModifiedParametersDict.Clear();
        _changed = null;
        _isFetchFollowed = false;
    };

    /// <summary>Hears that a value was replaced or given back: the key, or none when it may be any.</summary>
    static event Action<string?>? _changed;

    /// <summary>Takes over what was replaced in earlier runs, unless the value has become the same by itself.</summary>
    internal static void ParseCustomRemoteConfigParams()
    {
        foreach (var (key, value) in KeyValueText.Read(SuperUser.GetModifiedRemoteConfigString()))
            Replace(key, value);
    }

    /// <summary>Replaces a value from code, as it stands.</summary>
    internal static void AddUpdatedParameter(string paramName, string value)
    {
        if (!SuperUser.IsActive())
        {
            Log.Error(Tag.DATA, "Couldn't add custom remote value, super user is not active");
            return;
        }
        if (Replace(paramName, value))
            SaveRemotePanelValues();
        _changed?.Invoke(paramName);
    }

    internal static void RemoveUpdatedParameter(string paramName)
    {
        if (!ModifiedParametersDict.Remove(paramName))
            return;
        SaveRemotePanelValues();
        _changed?.Invoke(paramName);
    }

    static void SaveRemotePanelValues() => SuperUser.SetModifiedRemoteConfigString(KeyValueText.Write(ModifiedParametersDict));

    /// <summary>Keeps a value only where it makes a difference. Tells whether anything has changed.</summary>
    static bool Replace(string key, string value)
    {
        var index = ModifiedParametersDict.IndexOf(key);
        var before = index < 0 ? null : ModifiedParametersDict.GetAt(index).Value;
        if (index >= 0)
            ModifiedParametersDict.RemoveAt(index);
        if (RemoteConfigManager.GetStringValue(key, null) is { } present && WithoutBlanks(present) == WithoutBlanks(value))
            return index >= 0;
        ModifiedParametersDict.Insert(index < 0 ? ModifiedParametersDict.Count : index, key, value);
        return before != value;
    }

    static bool IsStructure(string value) => value.TrimStart() is ['{' or '[', ..];

    /// <summary>Between the parts of a structure blanks mean nothing; any other text keeps them.</summary>
    static string WithoutBlanks(string value) => IsStructure(value) ? QuasselJson.Uglify(value) : value;
}
