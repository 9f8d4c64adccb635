using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.Modes.Daily;

/// <summary>What is stored of the daily puzzle: the months, and the saying that was finished last.</summary>
[JsonSerializable]
public sealed class DailyPuzzleData
{
    /// <summary>Month records by their keys, such as "2606".</summary>
    public Dictionary<string, string> M = [];

    /// <summary>The day whose puzzle it was.</summary>
    [JsonAlias("lp")]
    public string LastPuzzleDate = "";

    /// <summary>The day on which it was finished.</summary>
    [JsonAlias("lr")]
    public string LastRealDate = "";

    [JsonAlias("lq")]
    public string LastQuote = "";

    [JsonAlias("la")]
    public string LastAuthor = "";
}
