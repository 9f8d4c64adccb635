using System.Collections.Generic;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.FortuneWheel
{
    /// <summary>When the wheel is there, and what its two faces hold.</summary>
    [JsonSerializable]
    public sealed class Config
    {
        [JsonAlias("active")]
        public bool IsActive = true;

        /// <summary>How long a new player waits for the first wheel.</summary>
        [JsonAlias("1st")]
        public PeriodConfig FirstOpenPeriod = new();

        /// <summary>How long a wheel lasts; the next one has new slices and new spins.</summary>
        [JsonAlias("res"), Lasting]
        public PeriodConfig ResetPeriod = new();

        /// <summary>How long the wheel does not open by itself after it was seen.</summary>
        [JsonAlias("show")]
        public PeriodConfig ShowPeriod = new() { PeriodUnit = IntervalUnit.Loader };

        /// <summary>How long the free spins of a wheel can be used.</summary>
        [JsonAlias("free")]
        public PeriodConfig FreePeriod = new() { PeriodUnit = IntervalUnit.Menu };

        [JsonAlias("gold")]
        public Golden.Config GoldenWheel = new();

        [JsonAlias("std")]
        public Standard.Config StandardWheel = new();
    }

    /// <summary>A length of time, or of something else that counts up: "3 days", "2 visits of the menu".</summary>
    [JsonSerializable]
    public sealed class PeriodConfig
    {
        [JsonAlias("val")]
        public int PeriodValue = 1;

        [JsonAlias("unit")]
        public IntervalUnit PeriodUnit = IntervalUnit.Day;
    }
}

namespace Velk.FortuneWheel.Standard
{
    /// <summary>The daily face.</summary>
    [JsonSerializable]
    public sealed class Config
    {
        [JsonAlias("spin"), Between(1, 30)]
        public int TotalSpinCount = 6;

        [JsonAlias("fspin")]
        public int FreeSpinCount = 1;

        /// <summary>Whether an interstitial with a reward will do as well as a video.</summary>
        [JsonAlias("inter")]
        public bool IsInterstitialIncluded = true;

        /// <summary>What the slices hold at first, by name; "default" for whatever has no name of its own.</summary>
        [JsonAlias("vars"), WholeWheels]
        public Dictionary<string, string> InitialItemVariants = new() { [StateManager.DefaultVariant] = "g5g20lg10g25ag15g100" };

        /// <summary>One for each wheel, in turn: where the spins land and what the slices become. "*" is drawn anew.</summary>
        [JsonAlias("seqs"), Filled]
        public string[] Sequences = [StateManager.Generated];

        /// <summary>The same for a player's first wheels; there need not be any.</summary>
        [JsonAlias("iseqs")]
        public string[] InitialSequences = [StateManager.Generated];

        /// <summary>Seconds for half a turn; one is drawn for each spin.</summary>
        [JsonAlias("durs"), Filled, Between(0.05, 10)]
        public float[] SpinDurations = [0.79f];

        /// <summary>Half turns; one is drawn for each spin.</summary>
        [JsonAlias("rads"), Filled, Between(1, 99)]
        public int[] SpinRadianAngles = [12];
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
        public bool AutoDeliver = true;

        [JsonAlias("items"), GoldenGifts]
        public TypeAmountProbabilityEntry[] Items =
        [
            new() { Reward = "g1000", Probability = 16.67f },
            new() { Reward = "m6", Probability = 16.67f },
            new() { Reward = "g900", Probability = 16.66f },
            new() { Reward = "g600", Probability = 16.67f },
            new() { Reward = "g750", Probability = 16.67f },
            new() { Reward = "h10", Probability = 16.66f },
        ];

        [JsonAlias("durs"), Filled, Between(0.05, 10)]
        public float[] SpinDurations = [0.79f];

        [JsonAlias("rads"), Filled, Between(1, 99)]
        public int[] SpinRadianAngles = [14];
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
