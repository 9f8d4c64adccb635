namespace Tervin.Platform;

/// <summary>Hears what install attribution finds out. Such services call these by name, hence the small letters.</summary>
public interface IAttributionListener
{
    /// <param name="conversionData">JSON: what is known about the campaign that brought the player.</param>
    void onConversionDataSuccess(string conversionData);

    void onConversionDataFail(string error);

    /// <param name="attributionData">What came with the link that opened the program.</param>
    void onAppOpenAttribution(string attributionData);

    void onAppOpenAttributionFailure(string error);
}
