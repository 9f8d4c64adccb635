/*
 * Holds the listeners for push messages and leaves start-up, topics and tokens to a subclass,
 * which passes on the data it receives through TellMessage.
 */
using System;
using System.Collections.Generic;

using Tervin.Quassel.Tools.Internal;
namespace Tervin.Quassel.Tools;

/// <summary>What a push service has to offer.</summary>
abstract class BasePushNotificationManager
{
    Action<IReadOnlyDictionary<string, string>>? _messageReceived;

    public abstract void Init();

    public abstract void Subscribe(string topic);

    public abstract void Unsubscribe(string topic);

    public abstract void AddTokenReceivedEventListenerPersistent(Action<string>? callback);

    public abstract void RemoveTokenReceivedEventListenerPersistent(Action<string> callback);

    /// <summary>
    /// A callback added twice is called twice for each message, and one removal takes away only one
    /// of the two.
    /// </summary>
    public void AddPushNotificationListener(Action<IReadOnlyDictionary<string, string>> callback) => _messageReceived += callback;

    public void RemovePushNotificationListener(Action<IReadOnlyDictionary<string, string>> callback) => _messageReceived -= callback;

    protected void TellMessage(IReadOnlyDictionary<string, string> data) => _messageReceived.SafeInvoke(data);
}
