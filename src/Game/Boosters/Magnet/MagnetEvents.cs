using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters;

/// <summary>The player asks for the magnet.</summary>
public sealed class MagnetCommand : Event;

/// <summary>The magnet was paid for.</summary>
public sealed class MagnetRevealGrantedEvent : Event;
