using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters;

/// <summary>The player wants to look at the board from the other side.</summary>
public sealed class FlipCommand : Event;
