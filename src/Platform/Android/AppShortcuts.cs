using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>Shortcuts on the program's icon. A desktop shows none, so they are only remembered.</summary>
public sealed class AppShortcuts
{
    static readonly Dictionary<string, string> Published = [];

    static AppShortcuts() => App.Ended += static () => Published.Clear();

    /// <summary>The address that each one opens.</summary>
    public static IReadOnlyDictionary<string, string> Urls => Published;

    public static void Init(object activity)
    {
    }

    public static void AddShortcut(string id, string title, string description, string iconPath, string url) => Published[id] = url;

    public static void UpdateShortcut(string id, string title, string description, string iconPath, string url) => Published[id] = url;

    public static void RemoveShortcut(string id) => Published.Remove(id);

    public static void RemoveAllShortcuts() => Published.Clear();
}
