using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>The number by which advertisers would know the player. There is none here, and so nobody may ask for it; tests can bring one.</summary>
public sealed class AdvertisingId
{
    static AdvertisingId() => App.Ended += static () => Number = null;

    public static string? Number { get; set; }

    public static AdvertisingId GetAdvertisingIdInfo(object activity) => new();

    public bool IsLimitAdTrackingEnabled() => Number == null;

    public string? GetId() => Number;
}
