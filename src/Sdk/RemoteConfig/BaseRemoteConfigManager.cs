using System;
using System.Collections;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Finds a value: an administrator's own comes first, then the last fetch, then the one before, then the defaults.</summary>
abstract partial class BaseRemoteConfigManager
{
    protected const string FETCH_PERIOD_KEY = "QZL_rc_fetch_interval";
    protected const float TIMEOUT_DURATION_SEC = 60;
    const string ADVANCED_CONFIG_POSTFIX = "_adv";

    // Made once a key, since values are looked up far more often than there are keys.
    static readonly Dictionary<string, string> AdvancedKeys = [];

    static BaseRemoteConfigManager() => App.Ended += static () =>
    {
        OnFetchCompleted = null;
        OnFetchSucceeded = null;
        OnPeriodicFetchSucceeded = null;
        AdvancedKeys.Clear();
        ForgetTables();
    };

    public static Action<bool>? OnFetchCompleted { get; set; }

    public static Action? OnFetchSucceeded { get; set; }

    public static Action? OnPeriodicFetchSucceeded { get; set; }

    /// <summary>None until the first fetch has ended.</summary>
    public bool? FetchStatus { get; protected set; }

    public abstract void Init();

    public abstract void Fetch();

    /// <summary>The service's own value; the empty text when it has none.</summary>
    public abstract string GetValueInternal(string key);

    public abstract string SerializeLastFetchedValues();

    /// <summary>Hears when the player leaves (true) and returns (false).</summary>
    public abstract void PeriodicFetch(bool status);

    public string? GetValue(string key)
    {
        var advancedKey = AdvancedKey(key);
        var overrides = RemoteConfigPanel.ModifiedParametersDict;
        if (overrides.Count > 0)
        {
            if (overrides.TryGetValue(advancedKey, out var advanced) && Choose(advanced) is { } chosen)
                return chosen;
            if (overrides.TryGetValue(key, out var replaced))
                return replaced;
        }

        var (conditioned, plain) = Find(key, advancedKey);
        if (string.IsNullOrEmpty(plain))
            plain = GetDefaultValue(key);
        return string.IsNullOrEmpty(conditioned) ? plain : Choose(conditioned) ?? plain;
    }

    /// <summary>Waits for the first outcome and tells everyone.</summary>
    public IEnumerator WaitForFetch()
    {
        yield return null;
        while (FetchStatus == null)
            yield return null;
        InvokeCallbacks();
    }

    public void InvokeCallbacks()
    {
        if (FetchStatus == true)
            OnFetchSucceeded.SafeInvoke();
        OnFetchCompleted.SafeInvoke(FetchStatus == true);
    }

    /// <summary>The online service will not come up in this run: nobody needs to wait for it.</summary>
    public void GiveUp()
    {
        FetchStatus = false;
        InvokeCallbacks();
    }

    public void InvokePeriodicFetchCallbacks()
    {
        if (FetchStatus == true)
            OnPeriodicFetchSucceeded.SafeInvoke();
    }

    (string? Conditioned, string? Plain) Find(string key, string advancedKey)
    {
        try
        {
            if (FetchStatus == true)
            {
                // Of what the service doesn't name, the program's own variants count as they did before it answered.
                var own = (GetValueInternal(advancedKey), GetValueInternal(key));
                return own is ("", "") ? (GetDefaultValue(advancedKey), null) : own;
            }
            var plain = LastFetched.GetValueOrDefault(key);
            // An empty conditioned value hides the plain one that was kept with it.
            if (LastFetched.TryGetValue(advancedKey, out var conditioned))
                return (conditioned, conditioned == "" ? null : plain);
            if (plain != null)
                return (null, plain);
            if (Log.CompareLevel(LogLevel.Warning))
                Log.Warning(Tag.DATA, $"Couldn't find specified key, returning default value for : {key}");
        }
        catch (Exception)
        {
            Log.Warning(Tag.DATA, $"Firebase failed to initialize, returning default value for: {key}");
        }
        return (GetDefaultValue(advancedKey), null);
    }

    static string? Choose(string conditioned) => QuasselConditionedParam.Read(conditioned).GetConditionedVariant();

    static string AdvancedKey(string key)
    {
        if (!AdvancedKeys.TryGetValue(key, out var advancedKey))
            AdvancedKeys[key] = advancedKey = key + ADVANCED_CONFIG_POSTFIX;
        return advancedKey;
    }
}
