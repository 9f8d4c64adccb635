/*
 * Turns a phone's graphics processor, total memory and API level into one weighted score, then
 * sorts that score into three tiers. A Java helper supplies memory and API level, while a text
 * resource rates processors by name. Weights, the memory reference and the tier thresholds all
 * come from the Android part of the shared configuration.
 */
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform.Android;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Native;

/// <summary>Rates a phone by its graphics processor, its memory and its system.</summary>
sealed class DeviceClassifierAndroid : BaseDeviceClassifier
{
    /// <summary>For processors that nobody has rated.</summary>
    const float MiddlingProcessor = 50;

    const float NewestSystem = 35;

    readonly JavaObject _deviceClassifierNative = JavaObject.Create("com.tervin.deviceclassifier.DeviceClassifier");

    static DeviceClassificationConfig.AndroidConfig Phones => Config.androidConfig;

    protected override double CalculateScoreInternal()
    {
        var memory = _deviceClassifierNative.Call<float>("GetTotalMemory", NativeBridgeAndroid.Context);
        var system = _deviceClassifierNative.Call<int>("GetAPILevel");
        var config = Phones;
        // Memory and system count as percentages of their references before weighting: API level
        // 28 gives 28 / 35 * 100 = 80. Nothing caps them, so newer systems pass 100.
        return RateProcessor(Computer.GraphicsProcessor) * config.gpuCoefficient
            + memory / config.memoryUpperBound * 100 * config.memoryCoefficient
            + system / NewestSystem * 100 * config.apiLevelCoefficient;
    }

    public override DeviceClass GetDeviceClass()
    {
        var score = Score;
        // One number alone parts the weakest from all others.
        return Phones.tierThresholds switch
        {
            [var weak, ..] when score < weak => DeviceClass.Tier3,
            [_, var strong, ..] when score < strong => DeviceClass.Tier2,
            _ => DeviceClass.Tier1,
        };
    }

    static float RateProcessor(GraphicsProcessor processor)
    {
        // Table keys must use this spelling: vendor ARM with name Mali-G710 MC10 is looked up as
        // ARM Mali-G710 MP10.
        var name = $"{processor.Vendor} {processor.Name.Replace(" MC", " MP").Replace(" (TM)", "")}";
        var ratings = Resources.Text("tiers") is { } table ? QuasselJson.Deserialize<Dictionary<string, float>>(table) : null;
        return ratings?.TryGetValue(name, out var rating) == true ? rating : MiddlingProcessor;
    }
}
