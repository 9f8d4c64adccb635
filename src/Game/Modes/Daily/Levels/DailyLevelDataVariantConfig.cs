using Tervin.Quassel.Tools;
using Velk.Board.Levels;

namespace Velk.Modes.Daily;

/// <summary>Which players get other daily levels.</summary>
[JsonSerializable]
public sealed class DailyLevelDataVariantConfig : LevelDataVariantConfig;
