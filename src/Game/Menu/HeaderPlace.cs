using System.Numerics;
using Tervin.Engine;

namespace Velk.Menu;

/// <summary>Where the game's name stands, on every screen that shows it, so that it stays while screens change.</summary>
static class HeaderPlace
{
    const float FromMiddle = 209.5f;

    /// <summary>The share of the room that a tall window gains above the middle.</summary>
    const float Share = 0.62f;

    /// <summary>The height above the middle of a screen of this size.</summary>
    public static float HeightIn(Vector2 size) => FromMiddle + Share * (size.Y - Screen.Reference.Y) / 2;
}
