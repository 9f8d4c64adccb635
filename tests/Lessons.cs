using Tervin.Quassel.Core;

namespace Velk.Tests;

/// <summary>What lies over the menu or the board until it is understood.</summary>
static class Lessons
{
    public static void Skip()
    {
        foreach (var lesson in new[] { "swipe", "hint", "magnet", "hidden-word", "word-bank", "daily-puzzle", "bonus_level" })
            PersistentData.Set(lesson, true, "Tutorial");
    }
}
