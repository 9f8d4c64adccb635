using Tervin.Engine;

namespace Velk.Boosters;

/// <summary>Where the lesson about hints points.</summary>
public interface IHintButtonAnchor
{
    Transform? ButtonRect { get; }
}
