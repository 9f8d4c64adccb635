using Tervin.Palvo.ServiceLocator;

namespace Velk.Profile;

/// <summary>The player has saved their card.</summary>
public sealed class ProfileChangedEvent : Event;

/// <summary>Runs to the end of the month while the profile is open.</summary>
public sealed class ProfileUpdateTimer : UpdatingTimer;
