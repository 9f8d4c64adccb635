using System;
using System.Globalization;

namespace Tervin.Quassel.Tools;

/// <summary>Reads the cloud's value as a number: a text may hold one. Whatever else it is, or too large, fails instead of becoming 0.</summary>
static class Numbers
{
    /// <exception cref="InvalidCastException">It is a list or a record.</exception>
    /// <exception cref="FormatException">It is a text without a number.</exception>
    /// <exception cref="OverflowException">It is too large.</exception>
    public static int ToInt(object? value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);

    /// <inheritdoc cref="ToInt"/>
    public static float ToFloat(object? value) =>
        Convert.ToSingle(value, CultureInfo.InvariantCulture) is var number && float.IsFinite(number) ? number : throw new OverflowException($"{value} is no number.");
}
