using System.Linq;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.Modes.Bonus;

/// <summary>How long a bonus round is and what it gives.</summary>
[JsonSerializable]
public sealed class BonusLevelConfig
{
    [JsonAlias("entries"), WithGaps, Filled]
    public Entry[] Entries = DefaultEntries;

    /// <summary>Coins for each copy that is found; none for 0 or less.</summary>
    [JsonAlias("coins"), Between(int.MinValue, 1000)]
    public int CoinsPerWord = 2;

    /// <summary>Seconds that the offer at the end of the time adds.</summary>
    [JsonAlias("ext"), Between(1, 3600)]
    public float ExtraSeconds = 30;

    [JsonAlias("time")]
    public bool TimeOfferEnabled;

    public static Entry[] DefaultEntries =>
    [
        new() { FromLevel = 1, Target = 8, Seconds = 60 },
        new() { FromLevel = 20, Target = 16, Seconds = 90 },
        new() { FromLevel = 50, Target = 24, Seconds = 120 },
    ];

    /// <summary>The entry that began last at the player's level; the earliest one for a level before them all.</summary>
    public Entry ResolveEntry(int currentLevel)
    {
        var entries = Entries.OrderBy(static entry => entry.FromLevel).ToArray();
        return entries.LastOrDefault(entry => entry.FromLevel <= currentLevel) ?? entries[0];
    }

    /// <summary>What a round is like from a level on.</summary>
    [JsonSerializable]
    public sealed class Entry
    {
        [JsonAlias("lvl")]
        public int FromLevel = 1;

        /// <summary>How many copies there should be to find.</summary>
        [JsonAlias("tgt")]
        public int Target = 8;

        [JsonAlias("sec"), Between(1, 3600)]
        public float Seconds = 60;
    }
}
