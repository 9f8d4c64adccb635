using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Hears the answers of install attribution.</summary>
sealed class AppsFlyerMono : Component, IAttributionListener
{
    public void onConversionDataSuccess(string conversionData)
    {
        Log.Info(Tag.DATA, $"{nameof(onConversionDataSuccess)}: {conversionData}");
        AppsFlyer.SetConversionData(QuasselJson.Deserialize(conversionData).DictValue.ToDictionary(static member => member.Key, static member => member.Value.Value));
        AppsFlyer.OnRawConversion(success: true, conversionData);
    }

    public void onConversionDataFail(string error)
    {
        Log.Info(Tag.DATA, $"{nameof(onConversionDataFail)}: {error}");
        AppsFlyer.OnRawConversion(success: false, error);
    }

    public void onAppOpenAttribution(string attributionData)
    {
        Log.Info(Tag.DATA, $"{nameof(onAppOpenAttribution)}: {attributionData}");
        AppsFlyer.OnAppOpenAttribution(success: true, attributionData);
    }

    public void onAppOpenAttributionFailure(string error)
    {
        Log.Info(Tag.DATA, $"{nameof(onAppOpenAttributionFailure)}: {error}");
        AppsFlyer.OnAppOpenAttribution(success: false, error);
    }

    protected override void OnCreated() => Object.Persist();
}
