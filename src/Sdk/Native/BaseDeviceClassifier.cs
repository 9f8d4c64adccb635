using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Native;

/// <summary>Rates the device once a run.</summary>
abstract class BaseDeviceClassifier
{
    const string CONFIG_KEY = "QZL_device_classification_config";

    double? _score;

    public double Score => _score ??= CalculateScoreInternal();

    /// <summary>Read anew each time, so that new limits hold at once.</summary>
    protected static DeviceClassificationConfig Config => RemoteConfigManager.GetJsonClass(CONFIG_KEY, new DeviceClassificationConfig(), QuasselJson.BINDING_FLAGS);

    protected abstract double CalculateScoreInternal();

    public abstract DeviceClass GetDeviceClass();
}
