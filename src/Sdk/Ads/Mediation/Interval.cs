using System.Globalization;

namespace Tervin.Quassel.Monetization;

/// <summary>A range of numbers, both ends included, written "5-10", "-50" or "301-". What is written otherwise has no bounds.</summary>
readonly record struct Interval(int Min, int Max)
{
    public static Interval Read(string? text)
    {
        if (text?.Split('-') is not [var min, var max])
            return new(int.MinValue, int.MaxValue);
        return new(
            int.TryParse(min, CultureInfo.InvariantCulture, out var first) ? first : int.MinValue,
            int.TryParse(max, CultureInfo.InvariantCulture, out var last) ? last : int.MaxValue);
    }

    public bool Contains(int number) => Min <= number && number <= Max;
}
