/*
 * Sends events, purchases and ad revenue to install attribution and turns its answer about the
 * campaign into stored data and an analytics event. EarlyInit opens the service and sends the
 * events that LogEvent has queued until then; Init, called after the privacy decision, starts it
 * and registers for push tokens. Answers arrive through AppsFlyerMono and come back to
 * SetConversionData, which tells listeners only what is new.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Data;

/// <summary>Reports to install attribution; what comes before that is ready waits its turn.</summary>
sealed class AppsflyerAttributionManager : BaseAttributionManager
{
    /// <summary>
    /// Only the presence of this key counts: it keeps af_id_set from being logged again on later
    /// starts.
    /// </summary>
    const string QZL_APPSFLYER_ID_SET = "QZL.Appsflyer.IdSet";

    /// <summary>What the service may tell about a campaign: its own word, the word in our event, and where it is kept.</summary>
    static readonly (string Key, string Parameter, Action<ConversionData, object> Keep)[] CampaignFacts =
    [
        ("campaign", "campaign", static (data, value) => data.CampaignName = Text(value)),
        ("af_referrer_uid", "referrer_id", static (data, value) => data.ReferrerID = Text(value)),
        ("media_source", "media_source", static (data, value) => data.MediaSource = Text(value)),
        ("af_siteid", "site_id", static (data, value) => data.SiteId = Text(value)),
        ("retargeting_conversion_type", "retargeting_type", static (data, value) => data.RetargetingType = Text(value)),
        ("af_status", "af_status", static (data, value) => data.AFStatus = Text(value)),
        ("install_time", "install_time", static (data, value) => data.InstallTime = Text(value)),
        ("click_time", "click_time", static (data, value) => data.ClickTime = Text(value)),
        ("af_cpi", "cpi", static (data, value) => data.CPI = (double)value),
        ("af_channel", "channel", static (data, value) => data.Channel = Text(value)),
    ];

    readonly Queue<(string Name, EventParam[] Parameters)> _EventQueue = [];
    bool _isInitialized;

    public override void EarlyInit()
    {
        // Host data fetched by this same version is applied before the service opens; after an
        // update it waits for the listener below, which also applies each later fetch.
        if (RemoteConfigManager.LastSuccessfulFetchVersion == App.Version)
            CheckHostData();
        RemoteConfigManager.AddFetchListener(CheckHostData);
        InstallAttribution.Open(
            new AttributionOptions
            {
                DeveloperKey = QuasselData.Instance.AppsflyerDevKey,
                AppId = QuasselData.Instance.AppleAppId,
                ForeignStore = ForeignStore(),
                CollectsConsent = true,
                LogsAnswers = SuperUser.IsActive(),
                LongestWait = 60,
            },
            new SceneObject(typeof(AppsFlyerMono).FullName!).Add<AppsFlyerMono>());
        // Must be set before the queue is emptied, since LogEvent would otherwise put each event
        // back and the loop would never end.
        _isInitialized = true;

        var id = GetInstallID();
        // An empty id leaves the key unset, so the event is tried again at the next start.
        if (id != "" && !Preferences.Has(QZL_APPSFLYER_ID_SET))
        {
            Analytics.LogEvent("af_id_set", [new("id", id)]);
            Preferences.Set(QZL_APPSFLYER_ID_SET, 1);
        }
        while (_EventQueue.TryDequeue(out var queued))
            LogEvent(queued.Name, queued.Parameters);
        Analytics.SetUserProperty("af_id", id);
    }

    public override void Init()
    {
        InstallAttribution.Start();
        if (ResourceData.GetStore() == Store.AppStore)
            NotificationManager.AddTokenListener(RegisterUninstall);
        else
            PushNotificationManager.AddTokenReceivedEventListenerPersistent(RegisterUninstall);
    }

    public override string GetInstallID() => InstallAttribution.InstallId;

    /// <summary>
    /// For example, campaign "spring" and af_cpi "1.25" fill CampaignName and CPI and give an event
    /// with the two parameters campaign and cpi. Facts that are missing or null are left out.
    /// </summary>
    public override void SetConversionData(IReadOnlyDictionary<string, object?> conversionDict)
    {
        var data = new ConversionData();
        var parameters = new List<EventParam>();
        foreach (var (key, parameter, keep) in CampaignFacts)
        {
            var value = conversionDict.GetValueOrDefault(key);
            // The price's Keep unboxes a double, which throws for any other type, so text and
            // whole numbers are converted first.
            if (key == "af_cpi")
                value = ReadPrice(value);
            if (value == null)
                continue;
            keep(data, value);
            parameters.Add(new EventParam(parameter, value));
        }
        if (data.CampaignName != null)
            Analytics.SetUserProperty("campaign_name", data.CampaignName);

        var json = QuasselJson.Serialize(data);
        // An answer with the same content as the stored one ends here, so the event is not logged
        // twice and listeners are not called again.
        if (parameters.Count == 0 || json == StoredConversion)
            return;
        Keep(data, json);
        Analytics.LogEvent("af_conversion", [.. parameters]);
        TellConversion();
    }

    public override void LogEvent(string eventName, EventParam[] eventParams)
    {
        if (!_isInitialized)
        {
            _EventQueue.Enqueue((eventName, eventParams));
            return;
        }
        // Queued events are checked here when they are sent, not when they were queued.
        if (!EventRate.CheckAppsflyerEvent(eventName))
        {
            Log.InfoSilent(Tag.DATA, $"Skipped logging af event {eventName} because of log rate cap.");
            return;
        }

        var sent = new Dictionary<string, string?>();
        foreach (var parameter in eventParams)
        {
            var (key, value) = parameter.ToAppsflyerParameter();
            // When two parameters have the same key, the later one wins.
            sent[key] = value;
        }
        if (Log.CompareLevel(LogLevel.Info))
            Log.Any(sent.Count == 0 ? Tag.IAP : Tag.DATA, $"AF event is logged: {eventName}{(sent.Count == 0 ? "" : $" ({QuasselJson.Serialize(sent)})")}");
        // Development builds get this far, log line included, but send nothing.
        if (!Initializer.IsDebug)
            InstallAttribution.LogEvent(eventName, sent);
    }

    public override void LogPurchaseEvent(string transactionId, string name, float revenue, string currency) =>
        LogEvent("af_purchase",
        [
            new("af_revenue", revenue), new("af_currency", currency), new("af_content_id", name), new("af_quantity", 1),
            new("af_receipt_id", transactionId), new("af_order_id", transactionId),
        ]);

    /// <summary>
    /// Goes straight to the service, without the queue and rate cap of LogEvent. Every mediation
    /// but Admob is reported as AppLovin.
    /// </summary>
    public override void LogAdRevenue(string adNetwork, Mediations mediation, double revenue, string currency, IReadOnlyDictionary<string, string?> extraParams) =>
        InstallAttribution.LogAdRevenue(adNetwork, mediation == Mediations.Admob ? "AdMob" : "AppLovin", revenue, currency, extraParams);

    public override void RegisterUninstall(string token)
    {
        // The App Store's token is hexadecimal text for bytes. An odd last digit is cut off,
        // because FromHexString throws on odd lengths: 65 characters become 64, which give 32
        // bytes.
        if (ResourceData.GetStore() == Store.AppStore)
            InstallAttribution.SetUninstallToken(Convert.FromHexString(token.AsSpan(0, token.Length / 2 * 2)));
        else
            InstallAttribution.SetUninstallToken(token);
    }

    static void CheckHostData()
    {
        var host = RemoteConfigManager.GetJsonClass(RC.QZL_appsflyer_host, new AppsflyerHostData());
        // When both parts are empty, the service keeps its own host.
        if (host.Prefix + host.Name != "")
            InstallAttribution.SetHost(host.Prefix, host.Name);
    }

    /// <summary>The great stores tell the service themselves; any other has to be named.</summary>
    static string ForeignStore() => ResourceData.GetStore() switch
    {
        Store.Ostrel or Store.AppStore or Store.PlayStore => "",
        var store => store.ToString().ToLowerInvariant(),
    };

    /// <summary>
    /// Reads a point as the decimal sign whatever the device's language: "1.25" gives 1.25, while
    /// "1,25", empty text and null give null, and the fact is skipped.
    /// </summary>
    static object? ReadPrice(object? value) =>
        double.TryParse(Text(value), NumberStyles.Float, CultureInfo.InvariantCulture, out var price) ? price : null;

    static string? Text(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture);
}
