using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Native;

/// <summary>Tells how strong the device is.</summary>
public static class DeviceClassifier
{
    static BaseDeviceClassifier? _instance;

    static DeviceClassifier() => App.Ended += static () => _instance = null;

    public static double Score => Instance.Score;

    static BaseDeviceClassifier Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseDeviceClassifier>();

    public static DeviceClass GetDeviceType() => Instance.GetDeviceClass();
}
