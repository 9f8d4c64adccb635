namespace Tervin.Quassel.Native;

/// <summary>Does not know how strong the device is.</summary>
sealed class DeviceClassifierPlaceholder : BaseDeviceClassifier
{
    protected override double CalculateScoreInternal() => -1;

    public override DeviceClass GetDeviceClass() => DeviceClass.Unknown;
}
