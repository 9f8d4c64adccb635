/*
 * Gives static access to one BaseQuickActionManager, which ReflectionHelper supplies on first use
 * and which is kept until the program ends. Every public method and Init pass straight to it, so
 * what a call does depends on the kind supplied.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Offers shortcuts on the program's icon.</summary>
public static class QuickActionManager
{
    /// <summary>
    /// The same text as the parameter by which DeeplinkManager tells a shortcut's link from others.
    /// </summary>
    internal const string QUICK_ACTION_DEEPLINK_PATH = "quickAction";

    static BaseQuickActionManager? _instance;

    /// <summary>
    /// The next use after the end asks for a new instance, with no listeners or shortcuts of the
    /// old one.
    /// </summary>
    static QuickActionManager() => App.Ended += static () => _instance = null;

    static BaseQuickActionManager Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseQuickActionManager>();

    /// <summary>Hears what a shortcut was used for; at once when that was before.</summary>
    public static void AddQuickActionListener(Action<string> callback) => Instance.AddListener(callback);

    public static void AddQuickAction(QuickAction quickAction) => Instance.AddQuickAction(quickAction);

    public static void UpdateQuickAction(QuickAction quickAction) => Instance.UpdateQuickAction(quickAction);

    public static void RemoveQuickAction(string id) => Instance.RemoveQuickAction(id);

    /// <summary>
    /// Only the Id is passed on, so an equal Id is enough and the object need not be the one that
    /// was added.
    /// </summary>
    public static void RemoveQuickAction(QuickAction quickAction) => Instance.RemoveQuickAction(quickAction.Id);

    public static void RemoveAllQuickActions() => Instance.RemoveAllQuickActions();

    public static QuickAction? GetQuickAction(string intent) => Instance.GetQuickAction(intent);

    internal static void Init() => Instance.Init();
}
