using System;
using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.FortuneWheel
{
    /// <summary>When the wheel is there, and what its two faces hold.</summary>
    [JsonSerializable]
    public sealed class Config
    {
        [JsonAlias("active")]
        public bool IsActive;

        /// <summary>How long a new player waits for the first wheel.</summary>
        [JsonAlias("1st")]
        public PeriodConfig FirstOpenPeriod = null!;

        /// <summary>How long a wheel lasts; the next one has new slices and new spins.</summary>
        [JsonAlias("res")]
        public PeriodConfig ResetPeriod = null!;

        /// <summary>How long the wheel does not open by itself after it was seen.</summary>
        [JsonAlias("show")]
        public PeriodConfig ShowPeriod = null!;

        /// <summary>How long the free spins of a wheel can be used.</summary>
        [JsonAlias("free")]
        public PeriodConfig FreePeriod = null!;

        [JsonAlias("gold")]
        public Golden.Config GoldenWheel = null!;

        [JsonAlias("std")]
        public Standard.Config StandardWheel = null!;
    }

    /// <summary>A length of time, or of something else that counts up: "3 days", "2 visits of the menu".</summary>
    [JsonSerializable]
    public sealed class PeriodConfig
    {
        [JsonAlias("val")]
        public int PeriodValue;

        /// <summary>As it was written: a word that means nothing must not pass for another unit.</summary>
        [JsonAlias("unit")]
        string _unit = "";

        public IntervalUnit PeriodUnit
        {
            get => Enum.TryParse<IntervalUnit>(_unit, ignoreCase: true, out var unit) && Enum.IsDefined(unit) ? unit : IntervalUnit.Unknown;
            set => _unit = value.ToString();
        }
    }
}

namespace Velk.FortuneWheel.Standard
{
    /// <summary>The daily face.</summary>
    [JsonSerializable]
    public sealed class Config
    {
        [JsonAlias("spin")]
        public int TotalSpinCount;

        /// <summary>None is a choice; to say nothing is not.</summary>
        [JsonAlias("fspin")]
        public int FreeSpinCount = -1;

        /// <summary>Whether an interstitial with a reward will do as well as a video.</summary>
        [JsonAlias("inter")]
        public bool IsInterstitialIncluded;

        /// <summary>What the slices hold at first, by name; "default" for whatever has no name of its own.</summary>
        [JsonAlias("vars")]
        public Dictionary<string, string> InitialItemVariants = null!;

        /// <summary>One for each wheel, in turn: where the spins land and what the slices become. "*" is drawn anew.</summary>
        [JsonAlias("seqs")]
        public string[] Sequences = null!;

        /// <summary>The same for a player's first wheels.</summary>
        [JsonAlias("iseqs")]
        public string[] InitialSequences = null!;

        /// <summary>Seconds for half a turn; one is drawn for each spin.</summary>
        [JsonAlias("durs")]
        public float[] SpinDurations = null!;

        /// <summary>Half turns; one is drawn for each spin.</summary>
        [JsonAlias("rads")]
        public int[] SpinRadianAngles = null!;
    }
}

namespace Velk.FortuneWheel.Golden
{
    /// <summary>The face that is paid for.</summary>
    [JsonSerializable]
    public sealed class Config
    {
        /// <summary>Whether the wheel turns as soon as it is paid for, or with the next tap.</summary>
        [JsonAlias("auto")]
        public bool AutoDeliver;

        [JsonAlias("items")]
        public TypeAmountProbabilityEntry[] Items = null!;

        [JsonAlias("durs")]
        public float[] SpinDurations = null!;

        [JsonAlias("rads")]
        public int[] SpinRadianAngles = null!;
    }

    /// <summary>A golden slice: what it holds, such as "g1000", and its weight among the others.</summary>
    [JsonSerializable]
    public sealed class TypeAmountProbabilityEntry
    {
        [JsonAlias("r")]
        public string Reward = "";

        [JsonAlias("p")]
        public float Probability;
    }
}
