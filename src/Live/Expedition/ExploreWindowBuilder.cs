using System;
using System.Collections.Generic;
using Tervin.Trellan.Progress;

namespace Velk.Expedition;

/// <summary>Chooses the countries that the map shows: all behind the player, and some of those ahead.</summary>
public static class ExploreWindowBuilder
{
    /// <param name="sections">The journey.</param>
    /// <param name="activeSectionIndex">Where the player is.</param>
    /// <param name="windowSize">How many countries ahead are shown.</param>
    /// <param name="nextLap">Where the journey goes on after the last country.</param>
    /// <param name="isLooping">Whether the player has seen them all and travels on among them.</param>
    public static List<ExploreWindowEntry> Build(
        IReadOnlyList<SectionProperties> sections, int activeSectionIndex, int windowSize, int nextLap, bool isLooping)
    {
        if (sections.Count == 0)
            return [];
        var active = Math.Clamp(activeSectionIndex, 0, sections.Count - 1);
        List<ExploreWindowEntry> entries = [];
        for (var i = 0; i < (isLooping ? sections.Count : active + 1); i++)
            entries.Add(ExploreWindowEntry.Country(i, i == active ? ExploreCardState.Active : ExploreCardState.Completed));

        // A journey of one country has nothing ahead.
        var ahead = isLooping || sections.Count == 1 ? 0 : windowSize;
        for (var index = active + 1; index <= active + ahead; index++)
        {
            var section = index < sections.Count ? index : (index - sections.Count) % (sections.Count - nextLap) + nextLap;
            entries.Add(ExploreWindowEntry.Country(section, ExploreCardState.Locked));
        }
        entries.Add(ExploreWindowEntry.PlayMoreTerminal);
        return entries;
    }
}
