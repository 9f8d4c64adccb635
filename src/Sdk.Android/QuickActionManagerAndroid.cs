/*
 * Publishes, changes and removes a phone's shortcuts through a Java class, alongside the entries
 * in Actions, and calls Save after each change. Init must run first: it hands the current activity
 * to Java, calls Load and listens for links. Publish serves both adding and updating, and puts the
 * action's intent into the link that later reaches Receive.
 */
using System.Collections.Generic;
using System.IO;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Tools;

/// <summary>Publishes shortcuts on a phone. Each opens the program by a link, which leads back here.</summary>
sealed class QuickActionManagerAndroid : BaseQuickActionManager
{
    const string JavaClassName = "com.tervin.appshortcuts.AppShortcuts";

    public override void Init()
    {
        NativeBridgeAndroid.CallStaticMethod(JavaClassName, "Init", NativeBridgeAndroid.CurrentActivity);
        Load();
        // A link without the path key gives Receive a null.
        DeeplinkManager.AddPersistentQuickActionListener(
            data => Receive(data.GetValueOrDefault(QuickActionManager.QUICK_ACTION_DEEPLINK_PATH)));
    }

    public override void AddQuickAction(QuickAction quickAction)
    {
        if (GetQuickAction(quickAction.intent) != null)
        {
            UpdateQuickAction(quickAction);
            return;
        }
        Publish("AddShortcut", quickAction);
        Actions[quickAction.Id] = quickAction;
        Save();
    }

    public override void UpdateQuickAction(QuickAction quickAction)
    {
        // An id that Actions lacks is passed over: nothing is published or saved.
        if (!Actions.ContainsKey(quickAction.Id))
            return;
        Publish("UpdateShortcut", quickAction);
        Save();
    }

    public override void RemoveQuickAction(string id)
    {
        // The removed entry is handed back because its iconPath is still needed to delete the
        // file.
        if (!Actions.Remove(id, out var removed))
            return;
        NativeBridgeAndroid.CallStaticMethod(JavaClassName, "RemoveShortcut", id);
        File.Delete(removed.iconPath);
        Save();
    }

    public override void RemoveAllQuickActions()
    {
        NativeBridgeAndroid.CallStaticMethod(JavaClassName, "RemoveAllShortcuts");
        // The files go before Clear, since their paths are read from Actions.
        foreach (var action in Actions.Values)
            File.Delete(action.iconPath);
        Actions.Clear();
        Save();
    }

    static void Publish(string method, QuickAction quickAction)
    {
        // The icon is written before the call that passes its path to Java.
        WriteIcon(quickAction);
        var url = $"{DeveloperData.Instance.QuickActionURLScheme}?{QuickActionManager.QUICK_ACTION_DEEPLINK_PATH}={quickAction.intent}";
        NativeBridgeAndroid.CallStaticMethod(
            JavaClassName, method, quickAction.Id, quickAction.title, quickAction.description, quickAction.iconPath, url);
    }
}
