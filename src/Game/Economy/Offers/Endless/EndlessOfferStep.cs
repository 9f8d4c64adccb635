namespace Velk.Economy.Offers.Endless;

/// <summary>A wagon in its place. Whatever happens to the train meanwhile, it gives what it shows.</summary>
/// <param name="PeriodKey">The train.</param>
/// <param name="Index">The place, counted through the whole period.</param>
/// <param name="Config">Load and price.</param>
public sealed record EndlessOfferStep(string PeriodKey, int Index, EndlessOfferStepConfig Config);
