using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.MissionCenter;

/// <summary>A city of the tour.</summary>
/// <param name="NameKey">The text with its name.</param>
/// <param name="ResourceFolder">Where its pictures lie; also its name in reports.</param>
/// <param name="Emojis">What decorates its reminder.</param>
public sealed record CityContent(string NameKey, string ResourceFolder, string Emojis);

/// <summary>How a mission is shown.</summary>
public sealed record MissionCenterTaskData(string Icon, string SingularKey, string PluralKey);

/// <summary>The cities in the order of the tour, and how their missions look.</summary>
public sealed class MissionCenterContentConfig
{
    public static IReadOnlyList<CityContent> Cities { get; } =
    [
        new("MissionCenterCity_Lisbon", "lisbon", "[U+1F68B][U+2600]"),
        new("MissionCenterCity_London", "london", "[U+1F3A1][U+2614]"),
        new("MissionCenterCity_Paris", "paris", "[U+1F5FC][U+1F950]"),
        new("MissionCenterCity_Istanbul", "istanbul", "[U+26F4][U+1F337]"),
        new("MissionCenterCity_Cairo", "cairo", "[U+1F42A][U+1F334]"),
    ];

    public IReadOnlyDictionary<string, MissionCenterTaskData> StatMeta { get; } = new Dictionary<string, MissionCenterTaskData>
    {
        ["level"] = new(Icons.Level, "MissionLevelSingular", "MissionLevelPlural"),
        ["hint"] = new(Icons.Hint, "MissionHintSingular", "MissionHintPlural"),
        ["coin+"] = new(Icons.Coin, "MissionCoinSingular", "MissionCoinPlural"),
        ["daily_sun"] = new(Icons.Sun, "MissionSunSingular", "MissionSunPlural"),
        ["word"] = new(Icons.Word, "MissionWordSingular", "MissionWordPlural"),
        ["extra_word"] = new(Icons.WordBank, "MissionExtraWordSingular", "MissionExtraWordPlural"),
        ["butterfly"] = new(Icons.Butterfly, "MissionButterflySingular", "MissionButterflyPlural"),
    };

    public IPictureSource? GetLandmark(int cityIndex, int stage) => Load(cityIndex, $"mission-{stage}");

    /// <summary>The city without its landmarks; its foot lies at the sheet of missions.</summary>
    public IPictureSource? GetMap(int cityIndex) => Load(cityIndex, "map");

    public string GetCityNameKey(int cityIndex) => Cities[cityIndex].NameKey;

    public string GetCityEmojis(int cityIndex) => Cities[cityIndex].Emojis;

    public MissionCenterTaskData? GetTaskData(string statKey) => StatMeta.GetValueOrDefault(statKey);

    VectorPicture? Load(int cityIndex, string name) => Resources.Load<VectorPicture>($"pictures/mission-center/{Cities[cityIndex].ResourceFolder}/{name}");
}
