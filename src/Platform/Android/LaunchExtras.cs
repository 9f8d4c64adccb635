using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>What the link or message that opened the program brought along; its entries are walked through one by one.</summary>
public sealed class LaunchExtras
{
    readonly IEnumerator<KeyValuePair<string, string>> _entries;

    LaunchExtras(Dictionary<string, string> given) => _entries = given.GetEnumerator();

    static LaunchExtras() => App.Ended += static () => Given = null;

    /// <summary>Nothing, as long as no link opens a window.</summary>
    public static Dictionary<string, string>? Given { get; set; }

    public static LaunchExtras? GetAllIntentExtras(object activity) => Given == null ? null : new LaunchExtras(Given);

    public LaunchExtras EntrySet() => this;

    public LaunchExtras Iterator() => this;

    public bool HasNext() => _entries.MoveNext();

    public LaunchExtras Next() => this;

    public string GetKey() => _entries.Current.Key;

    public string GetValue() => _entries.Current.Value;
}
