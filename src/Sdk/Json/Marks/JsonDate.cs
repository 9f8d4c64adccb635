using System;
using System.Globalization;

namespace Tervin.Quassel.Tools;

/// <summary>The date is written as a text of this format.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonDate(string format) : Attribute
{
    public string GetFormat() => format;

    /// <summary>The date in the text; the earliest one when it does not fit the format.</summary>
    internal DateTime Parse(string? dateTimeStr) =>
        DateTime.TryParseExact(dateTimeStr, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : default;
}
