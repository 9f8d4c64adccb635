using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Example;

/// <summary>Counts a round down, second by second.</summary>
public sealed class RoundTimer : UpdatingTimer;
