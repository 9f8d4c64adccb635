/*
 * Plays a haptic when the letters of a found word or a bonus word land and when the word bank is
 * unlocked. The methods of the haptic source are followed directly, without regard to what the
 * event carries, so Dismiss has to name the same pairs as Initialize.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.Board.Session;

/// <summary>Lets the player feel what lands.</summary>
public sealed class LevelSessionHapticHandler : IInitializable, IDismissible
{
    [Resolve] readonly LevelSessionHapticSource _haptics = null!;

    public void Initialize()
    {
        this.FollowEvent<IWordFoundFlightLandedEvent>(_haptics.PlayWordFoundFlightLanded);
        this.FollowEvent<BonusWordFlightLandedEvent>(_haptics.PlayBonusWordFlightLanded);
        this.FollowEvent<WordBankUnlockedEvent>(_haptics.PlayWordBankUnlocked);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<IWordFoundFlightLandedEvent>(_haptics.PlayWordFoundFlightLanded);
        this.UnfollowEvent<BonusWordFlightLandedEvent>(_haptics.PlayBonusWordFlightLanded);
        this.UnfollowEvent<WordBankUnlockedEvent>(_haptics.PlayWordBankUnlocked);
    }
}
