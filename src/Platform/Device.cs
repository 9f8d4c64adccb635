namespace Tervin.Platform;

public enum DevicePlatform
{
    Other,
    Android,
    IOS,
}

/// <summary>The device that the program runs on.</summary>
public static class Device
{
    public static DevicePlatform Platform => DevicePlatform.Other;
}
