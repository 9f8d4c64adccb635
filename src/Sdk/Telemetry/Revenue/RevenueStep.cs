namespace Tervin.Quassel.GameData;

/// <summary>A total before and after an amount has come in.</summary>
readonly record struct RevenueStep(float Before, float After)
{
    /// <summary>Whether the total has come up to a threshold just now.</summary>
    public bool Reaches(float threshold) => Before < threshold && threshold <= After;

    /// <summary>Whether it has come up to another multiple of an amount.</summary>
    public bool ReachesMultipleOf(float amount) => amount > 0 && (long)(Before / amount) < (long)(After / amount);
}
