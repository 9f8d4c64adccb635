using Tervin.Quassel.Tools;

namespace Velk.Modes.Daily;

/// <summary>A day's level as its month's file writes it.</summary>
[JsonSerializable]
public sealed class DailyLevelDto
{
    [JsonAlias("l")]
    public string? Id;

    [JsonAlias("w")]
    public string? WordsRaw;

    [JsonAlias("s")]
    public string? Size;

    [JsonAlias("c")]
    public string? Category;

    [JsonAlias("q")]
    public string? Quote;

    [JsonAlias("h")]
    public int[]? HiddenIndices;
}
