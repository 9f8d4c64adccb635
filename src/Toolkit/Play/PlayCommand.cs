using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Play;

/// <summary>Asks for the next level.</summary>
public sealed class PlayCommand : Event;
