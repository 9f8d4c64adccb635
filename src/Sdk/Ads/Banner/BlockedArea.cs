/*
 * Turns the configured kind of height into whole pixels and has a blocker service keep that strip
 * free of touches; the service is fetched on first use and then kept. BottomArea calls SetActive
 * after setting its strips, because BannerRelativeRatio reads the new height.
 */
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Monetization;

/// <summary>Keeps the device from taking touches beside the banner, where that is configured.</summary>
sealed class BlockedArea
{
    BaseBottomAreaBlocker? _blocker;

    static int Height
    {
        get
        {
            var config = BannerConfig.BannerBlocker;
            var inset = NativeData.SafeArea.Y;
            // Fractions are cut off: RatioBased with 0.25 on 2000 pixels gives 500.
            return (int)(config.heightType switch
            {
                BlockedAreaType.PixelBased => config.height,
                BlockedAreaType.SafeAreaBased => inset,
                BlockedAreaType.RatioBased => config.height * Screen.Pixels.Y,
                BlockedAreaType.BannerRelativeRatio => BottomArea.RelativeSafeHeight * Screen.Pixels.Y * config.height + inset,
                _ => 0,
            });
        }
    }

    public void SetActive(bool isActive)
    {
        // A height of 0, as with None, removes the strip.
        if (isActive && Height is > 0 and var height)
            (_blocker ??= ReflectionHelper.GetServiceInstance<BaseBottomAreaBlocker>()).Create(height);
        else
            _blocker?.Destroy();
    }
}
