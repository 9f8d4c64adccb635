using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>How often players are reminded that tracking can be allowed; never while the first level is below 0.</summary>
[JsonSerializable]
sealed class PopupSettings
{
    [JsonAlias("start_level")] public int startLevel = -1;
    [JsonAlias("start_inter_count")] public int startInterCount = -1;

    /// <summary>Levels between two reminders.</summary>
    public int interval = -1;

    /// <summary>The first level without reminders.</summary>
    [JsonAlias("stop_level")] public int stopLevel = -1;
}
