using Tervin.Palvo.Factory;

namespace Velk.LevelEnd;

/// <summary>Makes the end screen: a context of its own, whose buttons find its layout before that of the level.</summary>
public sealed class EndGameButtonsContextFactory : ContextFactory;
