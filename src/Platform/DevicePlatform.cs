/*
 * Tells platforms apart for Device, which always answers Android.
 */
namespace Tervin.Platform;

public enum DevicePlatform
{
    Other,
    Android,
    IOS,
}
