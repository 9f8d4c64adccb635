using Tervin.Palvo.ServiceLocator;

namespace Velk.Expedition;

/// <summary>Opens the map of the journey.</summary>
public sealed class ExploreOpenCommand : Event;
