namespace Tervin.Trellan.Seasons;

/// <summary>The look of a stretch of days.</summary>
/// <param name="Key">Names its pictures.</param>
/// <param name="IsSpecialDay">It belongs to a celebration and not to a season.</param>
public readonly record struct SeasonTheme(string Key, bool IsSpecialDay);
