namespace Tervin.Trellan.Seasons;

/// <summary>A day of the year that is celebrated with pictures of its own.</summary>
public enum SpecialDay
{
    Valentines,
    Halloween,
    Christmas,
}
