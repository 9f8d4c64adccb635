namespace Velk.Economy.Offers;

/// <summary>The club, as the rest of the game knows it. Not every game has one.</summary>
public interface IClub
{
    /// <summary>Whether whoever joins now pays nothing for the first days.</summary>
    bool HasFreeTrial { get; }

    /// <param name="allowTrial">Whether such a trial may be offered; not to somebody who came to pay.</param>
    void Open(bool allowTrial = true);
}
