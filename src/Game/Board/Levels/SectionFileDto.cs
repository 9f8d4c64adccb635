using Tervin.Quassel.Tools;

namespace Velk.Board.Levels;

/// <summary>A section file: one section, made of sets, made of levels.</summary>
[JsonSerializable]
public sealed class SectionFileDto<TLevelDto>
{
    public SectionDto<TLevelDto>[]? Sections;
}

[JsonSerializable]
public sealed class SectionDto<TLevelDto>
{
    [JsonAlias("s")]
    public string? Id;

    public SetDto<TLevelDto>[]? Sets;
}

[JsonSerializable]
public sealed class SetDto<TLevelDto>
{
    [JsonAlias("t")]
    public string? Id;

    public TLevelDto[]? Levels;
}
