using System.Numerics;

namespace Tervin.Engine;

/// <summary>Something that knows how much room it would like, such as a text.</summary>
public interface IPreferredSize
{
    Vector2 PreferredSize { get; }
}
