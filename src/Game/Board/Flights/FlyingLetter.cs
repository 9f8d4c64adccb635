using System.Numerics;
using Tervin.Engine;

namespace Velk.Board.Flights;

/// <summary>A letter on its way; places are those of the world.</summary>
/// <param name="Template">The label that it leaves, whose look it keeps.</param>
/// <param name="Letter">What it shows at first.</param>
/// <param name="Source">Where it starts.</param>
/// <param name="Target">Where it lands.</param>
/// <param name="TargetLetter">What it shows from half way on, such as the letter with its accent.</param>
public readonly record struct FlyingLetter(Label Template, string Letter, Vector2 Source, Vector2 Target, string TargetLetter);
