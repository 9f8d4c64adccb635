using System.Numerics;
using Tervin.Engine;

namespace Velk.Boosters.WordBank;

/// <summary>Where bonus words fly, and where their lesson points.</summary>
public interface IWordBankButtonAnchor
{
    Transform? ButtonRect { get; }

    /// <summary>A point of the world.</summary>
    Vector2 FlightAnchorPosition { get; }
}
