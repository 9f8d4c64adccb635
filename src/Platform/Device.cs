namespace Tervin.Platform;

/// <summary>The device that the program runs on. The computer answers for a phone, so it counts as one.</summary>
public static class Device
{
    public static DevicePlatform Platform => DevicePlatform.Android;
}
