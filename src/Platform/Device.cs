namespace Tervin.Platform;

/// <summary>The device that the program runs on.</summary>
public static class Device
{
    public static DevicePlatform Platform => DevicePlatform.Other;
}
