using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>The texts of the SDK's own panels. They follow the computer's language, whatever the game speaks.</summary>
static class InternalLocalization
{
    static TextTable? _instance;

    static InternalLocalization() => App.Ended += static () => _instance = null;

    public static string GetText(string key) => (_instance ??= Find())?.Find(key) ?? TextTable.Missing;

    static TextTable? Find()
    {
        var tables = ResourceData.Instance.InternalLocalizationData;
        return DeviceLanguage.Current is { } own && tables.TryGetValue(own, out var table) ? table : tables.GetValueOrDefault(Language.English);
    }
}
