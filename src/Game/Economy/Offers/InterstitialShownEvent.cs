using Tervin.Palvo.ServiceLocator;

namespace Velk.Economy.Offers;

/// <summary>An advertisement between two levels has been seen to its end.</summary>
/// <param name="impressionCount">How many the player has seen so far.</param>
public sealed class InterstitialShownEvent(int impressionCount) : Event
{
    public int ImpressionCount => impressionCount;
}
