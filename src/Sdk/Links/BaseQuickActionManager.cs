/*
 * Holds what the kinds of shortcut manager share: the table of shortcuts, its storage as JSON in
 * the preferences, and the listeners. Load replaces Actions with the stored table and Save writes
 * it back, so a change lasts only once Save has run. Receive records the intent of a used shortcut
 * and passes it on.
 */
using System;
using System.Collections.Generic;
using System.IO;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Remembers the shortcuts and who wants to hear of them.</summary>
abstract class BaseQuickActionManager
{
    const string ACTIONS_KEY = "QZL.QuickActions";

    Action<string>? _received;

    /// <summary>What the latest shortcut was used for.</summary>
    public string? LastIntent { get; private set; }

    protected Dictionary<string, QuickAction> Actions { get; private set; } = [];

    public abstract void Init();

    public abstract void AddQuickAction(QuickAction quickAction);

    public abstract void UpdateQuickAction(QuickAction quickAction);

    public abstract void RemoveQuickAction(string id);

    public abstract void RemoveAllQuickActions();

    public QuickAction? GetQuickAction(string intent) => Actions.GetValueOrDefault(intent);

    /// <summary>
    /// Whoever comes after a shortcut was used is called at once with LastIntent, and then joins
    /// the others for later ones.
    /// </summary>
    public void AddListener(Action<string> callback)
    {
        if (LastIntent != null)
            callback.SafeInvoke(LastIntent);
        _received += callback;
    }

    /// <summary>
    /// A null intent clears LastIntent and calls nobody, so later listeners get no replay.
    /// </summary>
    protected void Receive(string? intent)
    {
        LastIntent = intent;
        if (intent != null)
            _received.SafeInvoke(intent);
    }

    protected void Load()
    {
        Actions = QuasselJson.DeserializeOrDefault<Dictionary<string, QuickAction>>(Preferences.GetText(ACTIONS_KEY, "{}")) ?? [];
        // Pictures are left out of the JSON, so each is looked up again by iconName; it stays null
        // when no picture has that name.
        foreach (var action in Actions.Values)
            action.icon ??= action.FindIcon();
    }

    protected void Save() => Preferences.Set(ACTIONS_KEY, QuasselJson.Serialize(Actions));

    protected static void WriteIcon(QuickAction quickAction)
    {
        if (quickAction.icon == null)
            return;
        // WriteAllBytes does not create folders, so this comes first; an existing folder is no
        // problem.
        Directory.CreateDirectory(Path.GetDirectoryName(quickAction.iconPath)!);
        using var png = quickAction.icon.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(quickAction.iconPath, png.ToArray());
    }
}
