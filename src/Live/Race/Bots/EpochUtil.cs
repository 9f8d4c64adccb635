using System;

namespace Velk.Race.Bots;

/// <summary>Moments as whole seconds since the beginning of 1970, which no time zone changes.</summary>
public static class EpochUtil
{
    public static long ToEpochSeconds(DateTime utc) => (long)(utc - DateTime.UnixEpoch).TotalSeconds;

    public static DateTime FromEpochSeconds(long epoch) => DateTime.UnixEpoch.AddSeconds(epoch);
}
