using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Data;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Monetization;

namespace Tervin.Quassel.GameData;

/// <summary>Reports installs, purchases and milestones to install attribution, and knows which campaign has brought the player.</summary>
public static class AppsFlyer
{
    static BaseAttributionManager? _instance;

    static AppsFlyer() => App.Ended += static () => _instance = null;

    /// <summary>Empty until the service has told, which it does once for each installation.</summary>
    public static ConversionData ConversionData => Instance.ConversionData;

    static BaseAttributionManager Instance =>
        _instance ??= OnlineServices.AreInstalled ? new AppsflyerAttributionManager() : new AttributionManagerPlaceholder();

    /// <summary>Calls once with the campaign: at once when it is known, else when the service tells it.</summary>
    public static void AddConversionListener(Action<ConversionData> listener) => Instance.AddConversionListener(listener);

    public static void RemoveConversionListener(Action<ConversionData> listener) => Instance.RemoveConversionListener(listener);

    /// <summary>Calls whenever a link of a campaign has opened the program, or could not be read; at once with the latest of this run.</summary>
    public static void AddAppOpenAttributionListener(Action<bool, string> listener) => Instance.AppOpenAttribution.Add(listener);

    public static void RemoveAppOpenAttributionListener(Action<bool, string> listener) => Instance.AppOpenAttribution.Remove(listener);

    /// <summary>Calls with each answer of the service about the campaign as it came; at once with the latest of this run.</summary>
    public static void AddRawConversionDataListener(Action<bool, string> listener) => Instance.RawConversion.Add(listener);

    public static void RemoveRawConversionDataListener(Action<bool, string> listener) => Instance.RawConversion.Remove(listener);

    /// <summary>The service's name for this installation.</summary>
    public static string GetInstallID() => Instance.GetInstallID();

    public static void LogEvent(string eventName) => LogEvent(eventName, []);

    public static void LogEvent(string eventName, EventParam[] eventParams) => Instance.LogEvent(eventName, eventParams);

    public static void LogPurchaseEvent(string transactionId, string name, float revenue, string currency) =>
        Instance.LogPurchaseEvent(transactionId, name, revenue, currency);

    public static void LogAdRevenue(string adNetwork, Mediations mediation, double revenue, string currency, IReadOnlyDictionary<string, string?> extraParams) =>
        Instance.LogAdRevenue(adNetwork, mediation, revenue, currency, extraParams);

    /// <summary>Tells the service by which token it can notice that the program is gone.</summary>
    public static void RegisterUninstall(string token) => Instance.RegisterUninstall(token);

    internal static void OnAppOpenAttribution(bool success, string data) => Instance.AppOpenAttribution.Tell(success, data);

    internal static void OnRawConversion(bool success, string data) => Instance.RawConversion.Tell(success, data);

    internal static void SetConversionData(IReadOnlyDictionary<string, object?> conversionDict) => Instance.SetConversionData(conversionDict);

    internal static void EarlyInit() => Instance.EarlyInit();

    internal static void Init() => Instance.Init();
}
