using Tervin.Quassel.Tools;

namespace Velk.Modes.Bonus;

/// <summary>How long a bonus round is and what it gives.</summary>
[JsonSerializable]
public sealed class BonusLevelConfig
{
    [JsonAlias("entries")]
    public Entry?[] Entries = DefaultEntries;

    /// <summary>Coins for each copy that is found.</summary>
    [JsonAlias("coins")]
    public int CoinsPerWord = 2;

    /// <summary>Seconds that the offer at the end of the time adds.</summary>
    [JsonAlias("ext")]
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
    public Entry? ResolveEntry(int currentLevel)
    {
        Entry? latest = null;
        Entry? earliest = null;
        foreach (var entry in Entries)
        {
            if (entry == null)
                continue;
            if (entry.FromLevel <= currentLevel && (latest == null || entry.FromLevel >= latest.FromLevel))
                latest = entry;
            if (earliest == null || entry.FromLevel < earliest.FromLevel)
                earliest = entry;
        }
        return latest ?? earliest;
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

        [JsonAlias("sec")]
        public float Seconds = 60;
    }
}
