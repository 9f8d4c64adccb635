using Tervin.Quassel.Tools;

namespace Velk.Board.Levels;

/// <summary>A regular level as its section file writes it.</summary>
[JsonSerializable]
public sealed class LevelDto
{
    [JsonAlias("l")]
    public string? Id;

    [JsonAlias("t")]
    public string? SetId;

    [JsonAlias("w")]
    public string? WordsRaw;

    [JsonAlias("s")]
    public string? Size;

    [JsonAlias("c")]
    public string? Category;

    [JsonAlias("p")]
    public string? CategoryType;
}
