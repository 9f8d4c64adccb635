/*
 * Connects the platform's push events to the listeners of this program. Init attaches the handlers
 * and starts the service; OnToken then stores the token and tells the token handlers, while
 * messages go to the base class through TellMessage.
 */
using System;
using System.Collections.Generic;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Hears what the vendor's push service sends.</summary>
sealed class FirebasePushNotificationManager : BasePushNotificationManager
{
    /// <summary>
    /// Being a set, it keeps a handler that was added twice only once.
    /// </summary>
    readonly HashSet<Action<string>> _tokenHandlers = [];
    string? _token;

    public override void Init()
    {
        // The handlers are attached before Start, so nothing that arrives during start-up is
        // missed.
        PushService.TokenReceived += OnToken;
        PushService.MessageReceived += OnMessage;
        AppPauseTracker.AddPersistentPauseStateChangedListener(OnPauseStateChanged);
        PushService.Start();
    }

    public override void Subscribe(string topic) => PushService.Subscribe(topic);

    public override void Unsubscribe(string topic) => PushService.Unsubscribe(topic);

    public override void AddTokenReceivedEventListenerPersistent(Action<string>? callback)
    {
        if (callback == null)
            return;
        _tokenHandlers.Add(callback);
        // The token may have come before this handler did, so the stored one is passed on at once.
        if (_token != null)
            callback.SafeInvoke(_token);
    }

    public override void RemoveTokenReceivedEventListenerPersistent(Action<string> callback) => _tokenHandlers.Remove(callback);

    void OnToken(string token)
    {
        _token = token;
        // Whoever has the token can write to this installation: it stays out of the log.
        Log.Info(Tag.NOTIFICATION, "Token received");
        foreach (var handler in _tokenHandlers)
            handler.SafeInvoke(token);
    }

    void OnMessage(PushMessage message)
    {
        Log.Info(Tag.NOTIFICATION, $"Clicked: {message.WasOpened}\nType: {message.Type}");
        TellMessage(message.Data);
    }

    void OnPauseStateChanged(bool isPaused)
    {
        // Data that opened the program is read on each resume and reaches the same listeners as a
        // pushed message.
        if (!isPaused && NativeData.IntentData is { } data)
            TellMessage(data);
    }
}
