/*
 * Ties the click of buttons to a default HapticData, which plays the LightImpact preset.
 */
namespace Tervin.Trellan.Haptics;

public enum UIHapticKey
{
    Click,
}

/// <summary>What buttons feel like.</summary>
public sealed class UIHapticSource() : BaseHapticSource<UIHapticKey>(new() { [UIHapticKey.Click] = new() })
{
    public void PlayClick() => Play(UIHapticKey.Click);
}
