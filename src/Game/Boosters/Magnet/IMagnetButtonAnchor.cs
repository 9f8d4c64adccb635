using Tervin.Engine;

namespace Velk.Boosters;

/// <summary>Where the lesson about the magnet points.</summary>
public interface IMagnetButtonAnchor
{
    Transform? ButtonRect { get; }
}
