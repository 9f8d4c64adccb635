using System;
using System.Globalization;

namespace Tervin.Quassel.Tools;

/// <summary>A moment as the cloud keeps it: compared as a text, and read only to see how long ago it was.</summary>
static class CloudTimestamp
{
    /// <summary>1970, for a device that never had anything in common with the cloud.</summary>
    public const string Never = "5233041986427387904";

    public static string Write(DateTime time) => time.ToBinary().ToString(CultureInfo.InvariantCulture);

    public static DateTime Read(string text)
    {
        try
        {
            return long.TryParse(text, CultureInfo.InvariantCulture, out var binary) ? DateTime.FromBinary(binary) : DateTime.MinValue;
        }
        catch (ArgumentException)
        {
            return DateTime.MinValue;
        }
    }
}
