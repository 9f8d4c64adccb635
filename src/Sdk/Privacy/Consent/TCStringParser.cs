using System;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Monetization;

/// <summary>Reads from the stored answer when it was given, and to which platform. What is no such text has neither.</summary>
static class TCStringParser
{
    public static DateTime? GetTCStringLastUpdateTime() => GetField(42, 36) is { } tenths ? DateTime.UnixEpoch.AddMilliseconds(tenths * 100) : null;

    public static long? GetCMPId() => GetField(78, 12);

    /// <summary>The number in so many bits; none when the text is damaged or ends before.</summary>
    static long? GetField(int start, int length)
    {
        // Whatever follows the first part is about single advertisers.
        var core = NativeData.TCString.Split('.')[0].Replace('-', '+').Replace('_', '/');
        var data = new byte[core.Length];
        if (!Convert.TryFromBase64String(core.PadRight((core.Length + 3) / 4 * 4, '='), data, out var count) || count * 8 < start + length)
            return null;
        var number = 0L;
        for (var bit = start; bit < start + length; bit++)
            number = number * 2 + (data[bit / 8] >> (7 - bit % 8) & 1);
        return number;
    }
}
