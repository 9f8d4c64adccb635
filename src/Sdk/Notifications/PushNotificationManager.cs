/*
 * Forwards push calls to one backend that is made on first use and shared by all of them. Create
 * picks either the Firebase adapter, found by its name at run time, or a placeholder that does
 * nothing, so callers need not know which one answers. The backend is let go when the program
 * ends, and the next call makes another.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools;

/// <summary>Receives messages that are sent to the player's device.</summary>
public static class PushNotificationManager
{
    /// <summary>
    /// Nothing checks this name at compile time: if the type or its assembly is renamed,
    /// Type.GetType returns null and the placeholder takes over without an error.
    /// </summary>
    const string AdapterName = "Tervin.Quassel.Tools.Internal.FirebasePushNotificationManager, Quassel.Core, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null";

    static BasePushNotificationManager? _instance;

    static PushNotificationManager() => App.Ended += static () => _instance = null;

    static BasePushNotificationManager Instance => _instance ??= Create();

    public static void AddNotificationListener(Action<IReadOnlyDictionary<string, string>> listener) => Instance.AddPushNotificationListener(listener);

    public static void RemoveNotificationListener(Action<IReadOnlyDictionary<string, string>> listener) => Instance.RemovePushNotificationListener(listener);

    public static void SubscribeToTopic(string topic) => Instance.Subscribe(topic);

    public static void UnsubscribeFromTopic(string topic) => Instance.Unsubscribe(topic);

    internal static void Init() => Instance.Init();

    internal static void AddTokenReceivedEventListenerPersistent(Action<string> listener) => Instance.AddTokenReceivedEventListenerPersistent(listener);

    internal static void RemoveTokenReceivedEventListenerPersistent(Action<string> listener) => Instance.RemoveTokenReceivedEventListenerPersistent(listener);

    /// <summary>
    /// The setting is checked first, so the type is not even looked up while push is off.
    /// </summary>
    static BasePushNotificationManager Create() => DeveloperData.Instance.PushNotificationsActive && Type.GetType(AdapterName) is { } adapter
        ? (BasePushNotificationManager)Activator.CreateInstance(adapter, nonPublic: true)!
        : new PushNotificationManagerPlaceholder();
}
