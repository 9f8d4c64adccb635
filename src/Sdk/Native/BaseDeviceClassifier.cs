namespace Tervin.Quassel.Native;

/// <summary>Rates the device once a run.</summary>
abstract class BaseDeviceClassifier
{
    double? _score;

    public double Score => _score ??= CalculateScoreInternal();

    protected abstract double CalculateScoreInternal();

    public abstract DeviceClass GetDeviceClass();
}
