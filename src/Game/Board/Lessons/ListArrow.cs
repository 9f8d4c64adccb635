using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Tutorials;

namespace Velk.Board.Lessons;

/// <summary>Points up at a word above the board. It keeps close to it, because the letters begin right below.</summary>
public static class ListArrow
{
    public static TutorialArrowDataModel At(Transform? word, Vector2 offset = default) => new(word, BasicDirection.Up, offset) { Gap = 1, Sway = 6 };
}
