/*
 * Receives the attribution service's answers as text, logs them and hands them to AppsFlyer, which
 * informs the listeners. AppsflyerAttributionManager.EarlyInit creates it on a scene object of its
 * own and passes it to the service when opening it.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Data;

/// <summary>Hears the answers of install attribution.</summary>
sealed class AppsFlyerMono : Component, IAttributionListener
{
    public void onConversionDataSuccess(string conversionData)
    {
        InstallAttribution.Log(nameof(onConversionDataSuccess), conversionData);
        // The parsed campaign is set before the raw text is passed on, so a raw listener already
        // finds it in ConversionData.
        AppsFlyer.SetConversionData(QuasselJson.Deserialize(conversionData).DictValue.ToDictionary(static member => member.Key, static member => member.Value.Value));
        AppsFlyer.OnRawConversion(success: true, conversionData);
    }

    /// <summary>
    /// A failure reaches only the raw listeners; the campaign known so far stays as it is.
    /// </summary>
    public void onConversionDataFail(string error)
    {
        InstallAttribution.Log(nameof(onConversionDataFail), error);
        AppsFlyer.OnRawConversion(success: false, error);
    }

    public void onAppOpenAttribution(string attributionData)
    {
        InstallAttribution.Log(nameof(onAppOpenAttribution), attributionData);
        AppsFlyer.OnAppOpenAttribution(success: true, attributionData);
    }

    public void onAppOpenAttributionFailure(string error)
    {
        InstallAttribution.Log(nameof(onAppOpenAttributionFailure), error);
        AppsFlyer.OnAppOpenAttribution(success: false, error);
    }

    protected override void OnCreated() => Object.Persist();
}
