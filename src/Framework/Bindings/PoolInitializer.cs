namespace Tervin.Palvo.ServiceLocator;

/// <summary>The binding of a pool.</summary>
public abstract class PoolInitializer<TInitializer, TPool> : ServiceInitializer<TInitializer, TPool>
    where TInitializer : PoolInitializer<TInitializer, TPool>
{
    private protected PoolInitializer()
    {
    }

    private protected int MinimumCount { get; private set; }

    /// <summary>Makes so many items ahead, so that play does not wait for them.</summary>
    public TInitializer WithMinimumCount(int count)
    {
        MinimumCount = count;
        return (TInitializer)this;
    }

    /// <summary>Accepted, but without effect: a pool keeps its items until it is cleared.</summary>
    public TInitializer WithShrinkPeriod(int period) => (TInitializer)this;
}
