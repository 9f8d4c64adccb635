namespace Tervin.Trellan.Items;

public sealed class TimedDoubleTrailProgressItem : TimedGameItem
{
    /// <summary>A day at once.</summary>
    public override int maxAmount => 1440;
}
