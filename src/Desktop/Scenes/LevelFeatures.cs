using System;

namespace Velk.Desktop.Scenes;

/// <summary>What every level has, whatever its mode: board, words, helpers, the level's end. One line a feature.</summary>
static class LevelFeatures
{
    public static readonly Type[] All =
    [
    ];
}
