/*
 * Keeps the conversion data of an installation in memory and as JSON in Preferences, and hands it
 * to listeners. A subclass receives the data, calls Keep and then TellConversion; in the other
 * order listeners would get what was known before. A listener hears conversion data once: at once
 * if some is stored, otherwise at the next TellConversion.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Takes events to install attribution, and keeps what that knows about the campaign behind a player.</summary>
abstract class BaseAttributionManager
{
    const string QZL_CONVERSION_DATA = "QZL.Appsflyer.Conversion";

    Action<ConversionData>? _OnConversionDataReceived;
    ConversionData? _ConversionData;

    public KeptResult AppOpenAttribution { get; } = new();

    public KeptResult RawConversion { get; } = new();

    /// <summary>
    /// Is never null: without readable stored data it caches an empty object, which stays until
    /// Keep replaces it or Forget drops it.
    /// </summary>
    public ConversionData ConversionData => _ConversionData ??= QuasselJson.DeserializeOrDefault<ConversionData>(StoredConversion) ?? new ConversionData();

    protected static string StoredConversion => Preferences.GetText(QZL_CONVERSION_DATA);

    static bool HasConversionData => Preferences.Has(QZL_CONVERSION_DATA);

    public abstract void EarlyInit();

    public abstract void Init();

    public abstract string GetInstallID();

    public abstract void SetConversionData(IReadOnlyDictionary<string, object?> conversionDict);

    public abstract void LogPurchaseEvent(string transactionId, string name, float revenue, string currency);

    public abstract void LogEvent(string eventName, EventParam[] eventParams);

    public abstract void LogAdRevenue(string adNetwork, Mediations mediation, double revenue, string currency, IReadOnlyDictionary<string, string?> extraParams);

    public abstract void RegisterUninstall(string token);

    public void AddConversionListener(Action<ConversionData> listener)
    {
        // Whoever is answered here is not added to the waiting list, so a later TellConversion
        // doesn't reach them.
        if (HasConversionData)
            listener.SafeInvoke(ConversionData);
        else
            _OnConversionDataReceived += listener;
    }

    public void RemoveConversionListener(Action<ConversionData> listener) => _OnConversionDataReceived -= listener;

    /// <summary>
    /// The JSON must describe the same data, since after a restart or Forget it is the only source.
    /// </summary>
    protected void Keep(ConversionData data, string json)
    {
        _ConversionData = data;
        Preferences.Set(QZL_CONVERSION_DATA, json);
    }

    protected void Forget() => _ConversionData = null;

    protected void TellConversion()
    {
        _OnConversionDataReceived.SafeInvoke(ConversionData);
        _OnConversionDataReceived = null;
    }
}
