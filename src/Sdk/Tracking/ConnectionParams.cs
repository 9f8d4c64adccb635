using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Core;

/// <summary>How often the connection is looked at.</summary>
[JsonSerializable]
sealed class ConnectionParams
{
    /// <summary>Seconds between two looks.</summary>
    [JsonAlias("interval"), Between(1, 3600)]
    public int Interval = 5;
}
