using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;

namespace Velk.Content.Levels;

/// <summary>
/// Gives each level of a country its theme. The places share all themes of their country, so that none returns soon and none in a
/// regular order; each begins with the one that stands first in its line, and prefers its own. The country ends with the last one of all.
/// </summary>
static class ThemeTurns
{
    /// <summary>For how many levels a theme rests.</summary>
    const int Rest = 8;

    public static IReadOnlyList<Place> Share(int country, IReadOnlyList<Place> places)
    {
        var dice = new PCGRandom(country);
        var themes = places.SelectMany(static place => place.Themes).Distinct().ToList();
        var last = new Dictionary<string, int>();
        var fixedTurns = places.ToDictionary(static place => place.FirstLevel, static place => place.Themes[0]);
        fixedTurns[places[^1].FirstLevel + places[^1].Levels - 1] = places[^1].Themes[^1];
        var uses = themes.ToDictionary(static theme => theme, static _ => 0);
        return [.. places.Select(place => place with { Turns = [.. Enumerable.Range(0, place.Levels).Select(i => Next(place, place.FirstLevel + i))] })];

        string Next(Place place, int level)
        {
            var next = fixedTurns.GetValueOrDefault(level) ?? themes
                .OrderBy(theme => Math.Max(-1, Rest - Distance(theme, level)))
                .ThenBy(theme => uses[theme] - (place.Themes.Contains(theme) ? 1 : 0))
                .ThenBy(_ => dice.NextInt(0, 1000))
                .First();
            last[next] = level;
            uses[next]++;
            return next;
        }

        // Nor does it come shortly before a place that begins with it.
        int Distance(string theme, int level) => fixedTurns.Where(turn => turn.Key > level && turn.Value == theme).Select(turn => turn.Key - level)
            .Append(last.TryGetValue(theme, out var before) ? level - before : int.MaxValue).Min();
    }
}
