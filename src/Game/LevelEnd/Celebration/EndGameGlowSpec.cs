using System.Numerics;
using Tervin.Engine;

namespace Velk.LevelEnd;

/// <summary>The way of one lantern, in the world: from the outer end of its word to the inner one.</summary>
public readonly record struct EndGameGlowSpec(Vector2 FarWorld, Vector2 NearWorld, Color Color);
