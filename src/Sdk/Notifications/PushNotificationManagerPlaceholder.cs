/*
 * Takes the calls for push messages and does nothing with them: topics are not remembered, and
 * token listeners are neither stored nor called, so removing one needs no earlier add.
 */
using System;

namespace Tervin.Quassel.Tools;

/// <summary>Nobody pushes anything.</summary>
sealed class PushNotificationManagerPlaceholder : BasePushNotificationManager
{
    public override void Init()
    {
    }

    public override void Subscribe(string topic)
    {
    }

    public override void Unsubscribe(string topic)
    {
    }

    public override void AddTokenReceivedEventListenerPersistent(Action<string>? callback)
    {
    }

    public override void RemoveTokenReceivedEventListenerPersistent(Action<string> callback)
    {
    }
}
