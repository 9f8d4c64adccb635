using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>A message that was pushed to this installation.</summary>
/// <param name="Data">What it brings along.</param>
/// <param name="Type">Its kind.</param>
/// <param name="WasOpened">Whether the player clicked its notice.</param>
public sealed record PushMessage(IReadOnlyDictionary<string, string> Data, string Type, bool WasOpened);

/// <summary>Stands in for a vendor's push service. It gives the installation a lasting token and has no connection: only tests send messages.</summary>
public static class PushService
{
    const string TokenKey = "Online.PushToken";

    static readonly HashSet<string> Subscribed = [];

    static PushService() => App.Ended += static () =>
    {
        Subscribed.Clear();
        (TokenReceived, MessageReceived) = (null, null);
    };

    public static event Action<string>? TokenReceived;

    public static event Action<PushMessage>? MessageReceived;

    /// <summary>What this installation wants to hear of.</summary>
    public static IReadOnlyCollection<string> Topics => Subscribed;

    /// <summary>Opens the service: the token is told.</summary>
    public static void Start()
    {
        if (!Preferences.Has(TokenKey))
            Preferences.Set(TokenKey, Guid.NewGuid().ToString("N"));
        TokenReceived?.Invoke(Preferences.GetText(TokenKey));
    }

    public static void Subscribe(string topic) => Subscribed.Add(topic);

    public static void Unsubscribe(string topic) => Subscribed.Remove(topic);

    /// <summary>For tests.</summary>
    public static void Deliver(PushMessage message) => MessageReceived?.Invoke(message);
}
