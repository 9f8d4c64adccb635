/*
 * Ties the boosters' one haptic key to a default-built entry, so that callers need only a method.
 */
using Tervin.Trellan.Haptics;

namespace Velk.Boosters;

public enum PowerupHapticKey
{
    InsufficientFunds = 0,
}

/// <summary>What boosters feel like.</summary>
public sealed class PowerupHapticSource() : BaseHapticSource<PowerupHapticKey>(new() { [PowerupHapticKey.InsufficientFunds] = new() })
{
    public void PlayInsufficientFunds() => Play(PowerupHapticKey.InsufficientFunds);
}
