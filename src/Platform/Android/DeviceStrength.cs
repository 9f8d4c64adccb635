using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>By what a device is rated.</summary>
sealed class DeviceStrength
{
    /// <summary>In gigabytes.</summary>
    public float GetTotalMemory(Activity context) => Computer.Memory / (float)(1 << 30);

    public int GetAPILevel() => SystemVersion.SDK_INT;
}
