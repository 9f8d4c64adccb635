/*
 * Takes each request that contains "://", splits it into a path and parameters, and hands it to
 * listeners. A link with a "quickAction" parameter goes to the quick-action listeners; any other
 * goes to the plain listeners, which get the text, and to the data listeners, which get the parsed
 * dictionary. The latest link is kept in static fields so that a listener added later is called at
 * once. A timer clears those fields, and the end of the program clears the listeners too.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Receives links that open the program or reach it while it runs. The latest one waits ten minutes for whoever listens later.</summary>
public static class DeeplinkManager
{
    const string QuickAction = "quickAction";
    /// <summary>
    /// In seconds of real time: 600 / 60 = 10 minutes.
    /// </summary>
    const float Memory = 600;

    static Action<Dictionary<string, string>>? _withData;
    static Action<Dictionary<string, string>>? _withDataPersistent;
    static Action<Dictionary<string, string>>? _quickActions;
    static Action<string>? _plain;
    static Action<string>? _plainPersistent;
    static Dictionary<string, string>? _latestData;
    static Dictionary<string, string>? _latestQuickAction;
    static string? _latest;
    static Routine? _reset;

    /// <summary>
    /// Static fields can outlive a run of the program, so listeners and the remembered link are
    /// dropped when it ends.
    /// </summary>
    static DeeplinkManager() => App.Ended += static () =>
    {
        _withData = _withDataPersistent = _quickActions = null;
        _plain = _plainPersistent = null;
        Forget();
    };

    /// <summary>Hears of links until the scene ends.</summary>
    public static void AddListener(Action<Dictionary<string, string>> listener)
    {
        // Joining comes before the replay, so a link that arrives during the replay reaches the
        // new listener as well.
        _withData += listener;
        Replay(listener);
    }

    public static void RemoveListener(Action<Dictionary<string, string>> listener) => _withData -= listener;

    public static void AddPersistentListener(Action<Dictionary<string, string>> listener)
    {
        _withDataPersistent += listener;
        Replay(listener);
    }

    public static void RemovePersistentListener(Action<Dictionary<string, string>> listener) => _withDataPersistent -= listener;

    /// <summary>Hears of links as they were written, until the scene ends.</summary>
    public static void AddListener(Action<string> listener)
    {
        _plain += listener;
        Replay(listener);
    }

    public static void RemoveListener(Action<string> listener) => _plain -= listener;

    public static void AddPersistentListener(Action<string> listener)
    {
        _plainPersistent += listener;
        Replay(listener);
    }

    public static void RemovePersistentListener(Action<string> listener) => _plainPersistent -= listener;

    /// <summary>
    /// Hears only of links with a "quickAction" parameter, and is replayed the latest of those
    /// rather than the latest link.
    /// </summary>
    internal static void AddPersistentQuickActionListener(Action<Dictionary<string, string>> listener)
    {
        _quickActions += listener;
        if (_latestQuickAction != null)
            listener.SafeInvoke(_latestQuickAction);
    }

    internal static void Init()
    {
        App.Requested += Receive;
        // The request that started the program came before anyone subscribed, so it is handled by
        // hand here.
        Receive(App.Request);
        // Only the two scene-bound lists are emptied; the persistent and quick-action listeners
        // stay.
        Scenes.Unloaded += _ => (_plain, _withData) = (null, null);
    }

    internal static void OnDeeplinkActivated(string absoluteUrl)
    {
        // The link is stored before anyone is called, so a listener that is added during these
        // calls is replayed this link and not the one before.
        _latest = absoluteUrl;
        Log.Info(Tag.DEEPLINK, absoluteUrl);
        var data = _latestData = Parse(absoluteUrl);
        if (data.ContainsKey(QuickAction))
        {
            _latestQuickAction = data;
            _quickActions.SafeInvoke(data);
        }
        else
        {
            CheckStoreEvent(data);
            _plain.SafeInvoke(absoluteUrl);
            _plainPersistent.SafeInvoke(absoluteUrl);
            _withData.SafeInvoke(data);
            _withDataPersistent.SafeInvoke(data);
        }
        // The old timer is stopped first; otherwise it would forget the new link too early. A link
        // at minute 0 and another at minute 8 are forgotten at minute 18.
        _reset?.Stop();
        _reset = CoroutineManager.InvokeAfterSecondsRealtime(Forget, Memory);
    }

    /// <summary>The address under "path", and each parameter as it stands.</summary>
    internal static Dictionary<string, string> Parse(string link)
    {
        var data = new Dictionary<string, string>();
        var start = link.IndexOf("://", StringComparison.Ordinal);
        if (start >= 0)
            link = link[(start + 3)..];
        // A link with nothing behind "://" gives an empty dictionary, without even a "path".
        if (link == "")
            return data;
        var parts = link.Split('?');
        data["path"] = parts[0];
        foreach (var parameter in parts.Length > 1 ? parts[1].Split('&') : [])
        {
            if (parameter.Split('=') is [var key, var value, ..])
                data[key] = value;
        }
        return data;
    }

    // Other requests, such as a clicked reminder, are no links.
    static void Receive(string request)
    {
        if (request.Contains("://", StringComparison.Ordinal))
            OnDeeplinkActivated(request);
    }

    static void CheckStoreEvent(Dictionary<string, string> data)
    {
        if (data.GetValueOrDefault("path") != "store_event")
            return;
        var name = data.GetValueOrDefault("name", "unknown");
        Log.Info(Tag.DEEPLINK, "Store event install: " + name);
        Analytics.LogEvent("store_event_install", [new("name", name)]);
        AppsFlyer.LogEvent("store_event_install", [new("name", name)]);
    }

    static void Replay(Action<Dictionary<string, string>> listener)
    {
        if (_latestData != null)
            listener.SafeInvoke(_latestData);
    }

    static void Replay(Action<string> listener)
    {
        // _latest and _latestData are set and cleared together, so testing one is enough for both.
        if (_latestData != null)
            listener.SafeInvoke(_latest!);
    }

    static void Forget()
    {
        (_latest, _latestData, _latestQuickAction) = (null, null, null);
        _reset = null;
    }
}
