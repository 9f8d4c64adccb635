namespace Velk.FortuneWheel;

/// <summary>The wheel as it is without any settings.</summary>
public static class FortuneWheelDefaultConfig
{
    public static Config Build() => new()
    {
        IsActive = true,
        FirstOpenPeriod = new() { PeriodUnit = IntervalUnit.Day, PeriodValue = 1 },
        ResetPeriod = new() { PeriodUnit = IntervalUnit.Day, PeriodValue = 1 },
        ShowPeriod = new() { PeriodUnit = IntervalUnit.Loader, PeriodValue = 1 },
        FreePeriod = new() { PeriodUnit = IntervalUnit.Menu, PeriodValue = 1 },
        StandardWheel = new()
        {
            TotalSpinCount = 6,
            FreeSpinCount = 1,
            IsInterstitialIncluded = true,
            InitialItemVariants = new() { [StateManager.DefaultVariant] = "g5g20lg10g25ag15g100" },
            InitialSequences = [StateManager.Generated],
            Sequences = [StateManager.Generated],
            SpinDurations = [0.79f],
            SpinRadianAngles = [12],
        },
        GoldenWheel = new()
        {
            AutoDeliver = true,
            Items =
            [
                new() { Reward = "g1000", Probability = 16.67f },
                new() { Reward = "m6", Probability = 16.67f },
                new() { Reward = "g900", Probability = 16.66f },
                new() { Reward = "g600", Probability = 16.67f },
                new() { Reward = "g750", Probability = 16.67f },
                new() { Reward = "h10", Probability = 16.66f },
            ],
            SpinDurations = [0.79f],
            SpinRadianAngles = [14],
        },
    };
}
